/*
 * Picks the captions that suit a scene, by finding the first scene module that exports that name;
 * portraits and unmatched scenes have lists of their own.
 */
import * as city from '../scenes/city.mjs';
import * as food from '../scenes/food.mjs';
import * as nature from '../scenes/nature.mjs';
import * as people from '../scenes/people.mjs';

/**
 * Each list needs three captions or more: createArticle drops the last two used before it picks.
 */
const kinds = [
  {
    scenes: city,
    captions: ['走慣這條路的人，都有自己的節奏。', '同一個角度，不同的時份。', '由遠處望去，另有一番景象。'],
  },
  { scenes: food, captions: ['趁熱吃最好。', '每日新鮮準備，賣完即止。', '看似簡單，功夫都在細節。'] },
  { scenes: nature, captions: ['天色正好。', '難得的寧靜一刻。', '慢下來，才看得見。'] },
  { scenes: people, captions: ['現場氣氛熱烈。', '全神貫注的一刻。', '準備了好幾個月，就為這一日。'] },
];
const portraits = [
  '受訪者笑說，一切由興趣開始。',
  '「做得開心最重要。」',
  '訪問當日，她特意早到半小時。',
  '（受訪者提供）',
];
const others = ['近看才發現手工的精細。', '細節位處處見心思。', '每一件都有它的用處。'];

/** What can be said of any picture of that scene. @param {string} scene */
export const captionsOf = (scene) =>
  scene === 'portrait' ? portraits : (kinds.find(({ scenes }) => scene in scenes)?.captions ?? others);
