import type { Weather } from './fields';

/** The weather of a week: what it does to the number of visitors and to a special guest's patience. */
// biome-ignore format: one kind to a line
export const WEATHER: readonly Weather[] = [
  { name: '晴', icon: '☀️', cust: 1, mood: 3, desc: '天光大好，街上人来人往。' },
  { name: '多云', icon: '⛅', cust: 0, mood: 0, desc: '不冷不热，正是做买卖的天。' },
  { name: '阴', icon: '☁️', cust: 0, mood: -2, desc: '天色沉沉，人也懒得出门。' },
  { name: '小雨', icon: '🌦️', cust: -1, mood: -3, desc: '细雨湿了青石板，来客稀落。' },
  { name: '大雨', icon: '🌧️', cust: -1, mood: -5, desc: '雨打瓦檐哗哗响，一上午没见人影。' },
  { name: '大风', icon: '🌪️', cust: -1, mood: -3, desc: '风卷着沙土，铺子的幌子噼啪作响。' },
  { name: '飘雪', icon: '❄️', cust: -1, mood: -2, desc: '雪落无声，炉子上的水壶咕嘟着。' },
  { name: '闷热', icon: '🥵', cust: 0, mood: -4, desc: '暑气蒸人，谁的脾气都不太好。' },
  { name: '秋高气爽', icon: '🍂', cust: 1, mood: 5, desc: '天高云淡，人人心情舒畅，好说话。' },
  { name: '雾霭', icon: '🌫️', cust: -1, mood: -1, desc: '晨雾未散，街对面的招牌都看不真切。' },
];
