/** 罗 is listed twice, so one seller in 66 has this surname. */
export const SURNAMES: readonly string[] = [
  ...'赵钱孙李周吴郑王冯陈褚卫蒋沈韩杨朱秦尤许何吕施张孔曹严华金魏陶姜戚谢邹喻柏水窦章云苏潘葛奚范彭郎鲁韦昌马苗凤花方俞任袁柳唐罗薛雷贺倪',
  ...'汤滕殷罗毕郝安常乐于时傅皮卞齐康伍余元卜顾孟平黄穆萧尹湛汪祁毛禹狄米贝明臧计伏成戴谈宋茅庞熊纪舒屈项祝董梁杜阮蓝闵季贾路娄危江童颜郭',
];

export const words = (text: string): string[] => text.trim().split(/\s+/);

const faces = (text: string): string[] => words(text).map((name) => `assets/cust_${name}.webp`);

export const CUST_PORTRAITS_M: readonly string[] = faces(`
  black collector expert normal urgent m_mid_dusk m_old_wood m_teen_library m_young_rain m_mid_guild
  m_young_gym m_mid_farmer m_young_rooftop m_teen_arcade m_young_office m_mid_workshop m_mid_market
  m_old_teahouse wanted gambler framer narrator kin setter forger scholar patron scrapper m_mid_watch
  m_old_bird m_old_chess m_old_gate m_old_radio m_teen_canteen m_teen_comic m_teen_court m_teen_dorm
  m_young_construction m_young_painter m_young_photographer m_young_shop m_young_taxi m_young_train
  m_mid_cook m_mid_fish m_mid_mine m_mid_police m_mid_teacher m_mid_trader m_mid_truck
`);

export const CUST_PORTRAITS_F: readonly string[] = faces(`
  f_mid_florist f_old_kitchen f_teen_sakura f_young_cafe f_young_seaside f_mid_artist f_young_metro
  f_teen_market f_young_studio f_mid_clinic f_mid_teahouse f_old_courtyard f_mid_bank f_mid_diner
  f_mid_doctor f_mid_factory f_mid_grocery f_mid_hair f_mid_nursery f_mid_orchard f_mid_school
  f_mid_wedding f_old_letter f_old_park f_old_sewing f_old_stall f_old_temple f_teen_bike
  f_teen_bookshop f_teen_noodle f_teen_opera f_teen_raincoat f_young_archive f_young_bookstall
  f_young_bus f_young_kindergarten f_young_nightmarket f_young_post f_young_singer f_young_tailor
`);

export const CUST_PORTRAIT_POOL = { M: CUST_PORTRAITS_M, F: CUST_PORTRAITS_F } as const;

/** Sex of the person in each portrait, by file path. */
export const PORTRAIT_SEX: Readonly<Record<string, 'M' | 'F'>> = Object.fromEntries([
  ...CUST_PORTRAITS_M.map((path) => [path, 'M']),
  ...CUST_PORTRAITS_F.map((path) => [path, 'F']),
]);
