/** Skills of fights. */
export default {
  普通攻击: 'Strike',
  必杀: 'Great Blow',
};
