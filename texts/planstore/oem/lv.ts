export default {
  'inventory.ispActivate.tip': 'Vai vēlaties apstiprināt aktivizācijas paketi?',
}
