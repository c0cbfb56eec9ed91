/** The map of a tour route. Coordinates are degrees of longitude and latitude. */
export interface RouteMap {
  stamp: string;
  /** The exhibition's title on this route, such as "江南城市联展". */
  scale: string;
  /** The map's upper left corner, and its pixels per degree. */
  frame: readonly [west: number, north: number, perLon: number, perLat: number];
  by: 'truck' | 'plane';
  /** The points of the route's line. */
  road: readonly (readonly [lon: number, lat: number])[];
  /** Towns where the tour stops: name, index of its point in `road`, and offset of the label. */
  stops: readonly (readonly [name: string, bend: number, dx: number, dy: number, right?: 'right'])[];
  /** Labels of mountains, waters and towns along the way. */
  land: readonly (readonly [name: string, lon: number, lat: number, water?: 'water'])[];
}

export const ROUTE_MAPS: Readonly<Record<string, RouteMap>> = {
  n1: {
    stamp: '🏯',
    scale: '江南城市联展',
    frame: [118.6, 32.3, 92.5, 108.0147],
    by: 'truck',
    road: [
      [120.62, 31.3],
      [120.72, 30.75],
      [120.16, 30.25],
      [120.72, 30.5],
      [121.15, 30.85],
      [121.47, 31.23],
    ],
    stops: [
      ['苏州', 0, -6, -46],
      ['杭州', 2, -10, -36, 'right'],
      ['上海', 5, 9, -10],
    ],
    land: [
      ['太湖', 119.95, 31.26, 'water'],
      ['长江', 119.5, 32.1, 'water'],
      ['天目山', 119.1, 30.2],
      ['杭州湾', 121.2, 30.42, 'water'],
    ],
  },
  n2: {
    stamp: '🐫',
    scale: '丝路文化特展',
    frame: [84.4, 47.3, 13.6029, 17.5202],
    by: 'truck',
    road: [
      [108.94, 34.3],
      [107.1, 34.5],
      [103.85, 36.05],
      [102.6, 37.9],
      [100.4, 38.95],
      [98.3, 39.85],
      [94.7, 40.15],
      [93.5, 42.6],
      [89.2, 42.75],
      [87.6, 43.85],
    ],
    stops: [
      ['西安', 0, 24, -47, 'right'],
      ['敦煌', 6, -14, 8, 'right'],
      ['乌鲁木齐', 9, -12, -46],
    ],
    land: [
      ['天 山', 86, 42.2],
      ['祁连山', 97, 37.9],
      ['黄河', 107.9, 39.9, 'water'],
      ['兰州', 102.35, 35.35],
      ['塔里木', 85.2, 39.2],
    ],
  },
  n3: {
    stamp: '🏛️',
    scale: '首都旗舰大展',
    frame: [112.7, 41.45, 56.0606, 72.6028],
    by: 'truck',
    road: [
      [117.2, 39.13],
      [116.85, 39.5],
      [116.4, 39.92],
      [115.9, 39.4],
      [115.46, 38.87],
      [114.9, 38.4],
      [114.5, 38.05],
    ],
    stops: [
      ['天津', 0, 10, 14],
      ['北京', 2, -14, -68],
      ['石家庄', 6, 12, -22],
    ],
    land: [
      ['太行山', 113.9, 39],
      ['渤海', 118.4, 38.4, 'water'],
      ['保定', 115.75, 38.95],
    ],
  },
  g1: {
    stamp: '🗼',
    scale: '欧洲艺术巡回展',
    frame: [-8.6, 55.3, 13.7037, 20.1414],
    by: 'plane',
    road: [
      [2.35, 48.86],
      [-0.13, 51.5],
      [11.25, 43.77],
    ],
    stops: [
      ['巴黎', 0, -10, 6, 'right'],
      ['伦敦', 1, -10, -34],
      ['佛罗伦萨', 2, -8, -46, 'right'],
    ],
    land: [
      ['大西洋', -6, 46.2, 'water'],
      ['北海', 2.6, 54.3, 'water'],
    ],
  },
  g2: {
    stamp: '🌉',
    scale: '北美都会旗舰展',
    frame: [-127, 55.5, 5.873, 7.2994],
    by: 'plane',
    road: [
      [-74, 40.7],
      [-87.6, 41.9],
      [-118.25, 34.05],
    ],
    stops: [
      ['纽约', 0, -4, 8],
      ['芝加哥', 1, -20, -46],
      ['洛杉矶', 2, 10, 4],
    ],
    land: [
      ['太平洋', -125, 28, 'water'],
      ['大西洋', -73, 32, 'water'],
    ],
  },
  g3: {
    stamp: '🌴',
    scale: '东南亚华人特展',
    frame: [92.2, 16.3, 16.5179, 16.7485],
    by: 'plane',
    road: [
      [103.85, 1.3],
      [101.7, 3.15],
      [100.5, 13.75],
    ],
    stops: [
      ['新加坡', 0, 12, -25],
      ['吉隆坡', 1, 12, -34],
      ['曼谷', 2, 10, -30],
    ],
    land: [['湄公河', 105.9, 14.6, 'water']],
  },
};
