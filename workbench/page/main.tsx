import {createRoot} from 'react-dom/client'
import {Screen} from './Screen'
import {WorkbenchPage} from './WorkbenchPage'
import {isScreenOnly} from './workbench'

const page = document.getElementById('page')
if (page) createRoot(page).render(isScreenOnly ? <Screen /> : <WorkbenchPage />)
