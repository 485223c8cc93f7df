/** Factions, jobs and names. */
export default {
  魏: 'Wei',
  蜀: 'Shu',
  吴: 'Wu',
  群: 'Qun',
  战士: 'Warrior',
  刺客: 'Assassin',
  牧师: 'Priest',
  游侠: 'Ranger',
  法师: 'Mage',
  坦克: 'Tank',
};
