/** @type {[title: string, scene: string][]} */
const texts = [
  ['香港仔海鮮檔：即日魚湯買一送一', 'dish'],
  ['中環手沖咖啡：第二杯半價', 'coffee'],
  ['香港故事館：周末導賞團免費換領，名額每日五十個，先到先得，換領後七日內有效', 'street'],
  ['離島渡輪日票：換領後可全日無限次乘搭香港離島航線', 'harbour'],
  ['街市花檔：一束時令鮮花', 'flower'],
];

/**
 * Ids follow the order of the texts, 700 to 704, so a new text belongs at the end.
 */
export const coupons = texts.map(([title, scene], index) => ({ id: 700 + index, title, scene }));
