import {createRoot} from 'react-dom/client'
import {Screen} from './Screen'
import {WorkbenchPage} from './WorkbenchPage'
import {bare} from './workbench'

const page = document.getElementById('page')
if (page) createRoot(page).render(bare ? <Screen /> : <WorkbenchPage />)
