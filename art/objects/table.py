"""Every picture of this kind: file name, who makes it, and what it is told."""


def at(module, **pictures):
    """art_<name>.webp made by a function of the module, or by (function, settings)."""
    out = {}
    for name, v in pictures.items():
        f, kw = v if isinstance(v, tuple) else (v, {})
        out[f'art_{name}.webp'] = dict(make=f'{module}.{f}', **kw)
    return out


ROWS = {
    **at(
        'ceramics',
        ciqi='meiping',
        ciqi_qinghua_wan='scroll_bowl',
        ciqi_yuan_qinghua_guan='yuan_jar',
        ciqi_fencai_ping='rose_vase',
        ciqi_junyao_tianlan='jun_bowl',
        ciqi_ruyao_tianqingxi='ru_washer',
        ci_doucai_jigangbei='chicken_cup',
        ciqi_longquan_wan='longquan_bowl',
        ciqi_qianjiang_maotong='landscape_cylinder',
        ciqi_cizhou_guan='cizhou_jar',
        ciqi_jianyao_zhan='hares_fur',
        ciqi_dingyao_wan='ding_bowl',
        ciqi_geyao_pan='ge_dish',
        ciqi_yaozhou_wan='yaozhou_bowl',
        ciqi_langyao_hongping='oxblood_vase',
        ciqi_zhushan_ciban='porcelain_plaque',
        ciqi_jianguo_chaju='tea_set',
        guobao_guiguzi_guan='guiguzi_jar',
        guobao_yaobian_zhan='oil_spot_bowl',
    ),
    **at(
        'coins',
        qianbi='three_cash',
        qianbi_qianlong='qianlong',
        qianbi_guanjinquan='customs_gold',
        qianbi_wuzhu='wuzhu',
        qianbi_chongning='chongning',
        qianbi_daqing_tongbi='great_qing_copper',
        qianbi_yingyang='eagle_dollar',
        qianbi_yuandatou='fat_man',
        qianbi_guangxu='guangxu',
        qianbi_zuoyang='piastre',
        qianbi_beiyang='beiyang',
        qianbi_daobi='qi_knife',
        qianbi_jincuodao='gold_inlaid_knife',
        qianbi_diyitao='first_series',
        guobao_jinkui_zhiwan='ten_thousand',
    ),
    **at(
        'stamps',
        youpin='registered_cover',
        youpin_fengguang_mingxinpian='scenic_cards',
        youpin_youzifeng='prestamped',
        youpin_minguo_mingxinpian='old_postcard',
        youpin_shijifeng='republic_cover',
        youpin_shengxiao_ce='zodiac_album',
        youpin_xiaoxingzhang='wall_sheet',
        youpin_houpiao=('one', dict(art='monkey')),
        youpin_wenge_ce='slogan_album',
        youpin_jiefangqu=('one', dict(art='liberated', w=1.4, spin=-12)),
        youpin_longpiao='three_dragons',
        guobao_dalong_feng='dragon_cover',
        yp_youpiao=('one', dict(art='dragon')),
        youpiao_sunzhongshan=('one', dict(art='sun', w=1.35, spin=-9)),
        youpiao_jite='used_heap',
        youpiao_benma='horses_sheet',
        youpiao_jinyu='goldfish_set',
        youpiao_huangshan='huangshan_set',
        youpiao_wanshou='jubilee_set',
        youpiao_panlong=('block', dict(art='coiling')),
        youpiao_meilanfang='opera_sheet',
        youpiao_hongyinhua=('one', dict(art='revenue', args=dict(over=''), w=1.35)),
        youpiao_fangguangmang=('one', dict(art='tiananmen', w=2.0, spin=8)),
        youpiao_yipianhong=('one', dict(art='allred', w=1.9, spin=-8)),
        youpiao_lanjunyou=('one', dict(art='army', w=1.45, spin=12)),
        youpiao_gongmen_daoyin=('one', dict(art='gate', w=1.45, spin=-10)),
        guobao_hongyinhua_xiaozi='treasure_stamp',
    ),
    **at(
        'curios',
        zaxiang='crickets_gourd',
        zaxiang_tangcigang='model_worker_mug',
        zaxiang_huohua='label_album',
        zaxiang_liangpiao='coupon_album',
        zaxiang_shouyinji=('radio', dict(light=dict(key=1.1, rim=1.2))),
        zaxiang_laozhaopian='photo_album',
        zaxiang_yuefenpai='calendar_poster',
        zaxiang_dageda=('phone', dict(light=dict(key=1.05, rim=1.35))),
        zaxiang_zhudiao_bige='bamboo_rest',
        qt_luopan='compass',
        jj_hongmu_pipa=('lute', dict(light=dict(key=1.05, rim=1.35))),
        qt_jiangguan_peijian='sabre',
        jiaju_suanpan='abacus',
        zaxiang_lingbishi=('scholars_rock', dict(light=dict(key=1.1, rim=1.6))),
        biyanhu='snuff_bottle',
        zaxiang_cangbaotu='treasure_map',
        zaxiang_madai='sacks',
        zaxiang_zhuankuang='bricks',
        zaxiang_yangmaotan='blanket',
        zaxiang_zhulian='bamboo_blind',
        zaxiang_zishahu=('teapot', dict(light=dict(key=1.05, rim=1.35))),
        zaxiang_jingtailan_ping='cloisonne',
        zaxiang_rouxingshi='meat_stone',
        guobao_wuma_yinhu='dancing_horse_flask',
    ),
    **at(
        'clocks',
        zhongbiao=('arched_clock', dict(light=dict(key=1.05, rim=1.35))),
        zhongbiao_matibiao='alarm_clock',
        zhongbiao_jisuanqi='calculator_watch',
        zhongbiao_shanghai='shanghai_watch',
        zhongbiao_meihua='plum_watch',
        zhongbiao_yingnage='black_dial_watch',
        zhongbiao_guazhong=('wall_clock', dict(light=dict(key=1.05, rim=1.35))),
        zhongbiao_zuozhong=('screen_clock', dict(light=dict(key=1.05, rim=1.35))),
        zhongbiao_huaibiao='pocket_watch',
        zhongbiao_deguo_zuozhong=('mantel_clock', dict(light=dict(key=1.15, rim=1.5))),
        zhongbiao_tong_taizhong='carriage_clock',
        zhongbiao_falang_huaibiao='enamel_watch',
        zhongbiao_bayinzhong='canton_clock',
        guobao_xieziren_zhong='writing_clock',
    ),
    **at(
        'furniture',
        jiaju=('round_chair', dict(light=dict(key=1.05, rim=1.35))),
        jiaju_jumu_yuandeng='stool',
        jiaju_yumu_fangzhuo='eight_seats',
        jiaju_zhangmu_xiang='camphor_chest',
        jiaju_yumu_tiaoan='altar_table',
        jiaju_shuzhuangtai='dresser',
        jiaju_hongmu_bitong=('brush_pot', dict(light=dict(key=1.05, rim=1.35))),
        jiaju_mubian='shop_board',
        jiaju_suanzhi_yi=('great_chair', dict(light=dict(key=1.1, rim=1.4))),
        jiaju_duobaoge=('curio_shelf', dict(light=dict(key=0.80, rim=1.3), view=dict(spp=40))),
        jiaju_nanmu_shuan='desk',
        jiaju_guanmaoyi='armchair',
        jiaju_zitan_huaan=('painting_table', dict(light=dict(key=1.3, rim=1.6))),
        jiaju_dingxianggui=('wardrobe', dict(light=dict(key=0.66, rim=1.2), view=dict(spp=32))),
        guobao_zitan_baozuo=('throne', dict(light=dict(key=1.35, rim=1.6))),
    ),
    **at(
        'jades',
        yuqi='green_gourd',
        yuqi_feicui_piankou='safety_ring',
        yuqi_yanzui='pipe',
        yuqi_manao_shouchuan='agate_bracelet',
        yuqi_nanhong='red_beads',
        yuqi_biyu_shouzhuo='bangle',
        yuqi_banzhi='archers_ring',
        yuqi_hetian_bajian='hand_piece',
        yuqi_yangzhi_baiyu_pai='dragon_plaque',
        yuqi_chilong_pei='openwork_dragon',
        yuqi_feicui_baicai='cabbage',
        yuqi_gu_yubi='grain_disc',
        yuqi_zhulong='pig_dragon',
        yuqi_ruyi='sceptre',
        yuqi_liangzhu_cong='cong',
        jinlv_yuyi='jade_suit',
        guobao_shoushou_bei='agate_rhyton',
    ),
    **at(
        'bronzes',
        qingtong='ding',
        qt_tongchengma='weight',
        qingtong_han_yin='turtle_seal',
        qingtong_han_tongjing='tlv_mirror',
        qingtong_chemajian='chariot_fittings',
        qt_xuande_lu='censer',
        qingtong_boshanlu='hill_censer',
        qingtong_daigou='belt_hook',
        qingtong_zhanguo_jian='ringed_sword',
        qingtong_jue='wine_cup',
        qingtong_yan='steamer',
        qingtong_chunqiu_jian='king_sword',
        qingtong_gui='grain_vessel',
        qingtong_taotie_fangding='square_ding',
        qingtong_bianzhong='bell_rack',
        guobao_siyang_fangzun=('four_rams', dict(light=dict(key=1.35, rim=1.5))),
        guobao_changxin_gongdeng='palace_lamp',
    ),
    **at(
        'lacquerware',
        qi='ear_cup',
        qiqi_miaojin_pan='gold_dish',
        qiqi_luodian_shoushihe='jewel_box',
        qiqi_luodian_pan='pearl_tray',
        qiqi_shiwen_miaojin='raised_gold_box',
        qiqi_tihong_xianghe='incense_box',
        qiqi_tixi_bitong='marbled_pot',
        qiqi_tihong_he='cinnabar_box',
        qiqi_yise_lian='plain_box',
        qiqi_heiqi_luodian='pearl_casket',
        qiqi_baibaoqian='hundred_treasures',
        qiqi_qiangjin_wan='gold_line_bowl',
        guobao_simajinlong_ping='painted_screen',
    ),
    **at(
        'study',
        wenfang=('study_set', dict(light=dict(key=1.05, rim=1.35))),
        wenfang_hubi='hanging_brushes',
        wenfang_hukaiwen='ink_set',
        wenfang_xiangfei_maobi='mottled_brushes',
        wf_xiangya_weiqi='weiqi',
        wenfang_huimo='big_ink',
        wenfang_qinghua_shuiyu='water_pot',
        wf_xiangya_bijia='ivory_peaks',
        wenfang_longweiyan=('dragon_tail', dict(light=dict(back=0.3))),
        wf_laokeng_duanyan=('duan', dict(light=dict(back=0.3))),
        wenfang_fangu_jian='papers',
        wenfang_taoheyan=('tao_river', dict(light=dict(back=0.3))),
        guobao_zijin_yan='mi_fu',
    ),
    **at(
        'textiles',
        zhixiu='dragon_panel',
        zhixiu_lanyinhuabu='blue_calico',
        zhixiu_dazixiu='seed_stitch',
        zhixiu_suxiu_guaping='cat_screen',
        zhixiu_nashaxiu='gauze',
        zhixiu_faxiu='hair_script',
        zx_qing_guanbuzi=('rank_badge', dict(kind='crane')),
        zhixiu_kesi_tuanshan='round_fan',
        zhixiu_yunjin='cloud_brocade',
        zhixiu_panjinxiu=('rank_badge', dict(kind='lion')),
        zx_kesi='robe_silk',
        zhixiu_guxiu='gu_embroidery',
        zhixiu_susha_danyi='gauze_gown',
        guobao_wuxing_hubi='five_stars',
    ),
    **at(
        'seals',
        yubi=('seal_piece', dict(material='白玉', text='吉昌大宝', knob='lion')),
        yinzhang_muhuashi=('seal_piece', dict(material='木化石', text='山石', knob='oval', h=0.50, w=0.30, flip=-1, spin=12)),
        yinzhang_shuijing=('seal_piece', dict(material='水晶', text='文古', knob='none', h=0.46, w=0.27, white=True, pot=(0.30, 0.10, 0.10))),
        yinzhang_balin=('seal_piece', dict(material='芙蓉', text='大吉', knob='gourd', w=0.32, flip=-1, spin=10, pot=(0.16, 0.30, 0.56))),
        yinzhang_xiangya=('seal_piece', dict(material='象牙', text='田文石宝', knob='tile', h=0.44, w=0.28)),
        yinzhang_dengguangdong=(
            'seal_piece',
            dict(material='灯光冻', text='古石', knob='none', h=0.62, w=0.25, white=True, flip=-1, spin=14, pot=(0.50, 0.60, 0.40)),
        ),
        yinzhang_jixueshi='chicken_blood',
        yinzhang_xijiao=('seal_piece', dict(material='犀角', text='永宝', knob='hills', h=0.38, w=0.36, spin=10, pot=(0.78, 0.76, 0.70))),
        yinzhang_changhua=('seal_piece', dict(material='昌化', text='昌大', knob='oval', h=0.44, w=0.40, flip=-1, spin=14, pot=None)),
        yinzhang_guxi='ancient_seals',
        yinzhang_tianhuang=('seal_piece', dict(material='田黄', text='山中古石', knob='hills', h=0.36, w=0.40, spin=-18)),
        yinzhang_jiu_yuyin=('seal_piece', dict(material='旧玉', text='王吉', knob='tile', h=0.20, w=0.42, white=True, pot=None, flip=-1, spin=14, pitch=30)),
        guobao_huanghou_zhixi='empress_seal',
    ),
    **at(
        'scrolls',
        zihua='tinted_landscape',
        zihua_yishu_chaoben='physicians_book',
        zihua_yangliuqing='new_year_print',
        zihua_xianzhuang_keben='printed_book',
        zihua_shufa_tiaofu='couplet_script',
        zihua_mingren_xinzha='letters',
        zihua_beitie='rubbing',
        zihua_minguo_shanshui='republic_landscape',
        zihua_chengshan='folding_fan',
        zihua_caoshu='wild_cursive',
        zihua_xieyi_xia='shrimps',
        zihua_benma='galloping',
        zihua_xiejing='sutra',
        zihua_shinv='court_lady',
        zihua_bohua_canpian='silk_fragment',
        zihua_pocai_shanshui='splashed',
        zihua_songren_ceye='song_album',
        qingming_shanghe='market_scroll',
        guobao_fuchun='river_mountains',
        guobao_qianli_jiangshan='blue_green',
    ),
    **at(
        'jewels',
        diancui_toumian='headpiece',
        shoushi_shaolan_jiezhi='enamel_rings',
        shoushi_jiaosizhuo='twisted_bangles',
        zt_yinsi='child_lock',
        shoushi_miaoyin='miao_collar',
        shoushi_jinsuopian='gold_plate',
        shoushi_diancuizan=('hairpin', dict(kind='feather')),
        shoushi_hongshanhu='coral_necklace',
        shoushi_feicui_jiezhi='emerald_ring',
        shoushi_xiongzhen='brooch',
        zaxiang_mila=('court_beads', dict(kind='amber')),
        shoushi_erzhui='earrings',
        shoushi_qienanxiang='aloes_bracelet',
        shoushi_jinfengzan='hairpin',
        shoushi_dongzhu_chaozhu=('court_beads', dict(kind='pearl')),
        guobao_jiulong_jiufengguan='phoenix_crown',
    ),
    **at(
        'deities',
        zaoxiang='laughing_monk',
        zaoxiang_caishen='god_of_wealth',
        zaoxiang_guangong='lord_guan',
        zaoxiang_huangyang_shouxing='god_of_long_life',
        zaoxiang_shiwan_luohan='glazed_sage',
        ciqi_dehua_guanyin='white_guanyin',
        zaoxiang_siwei_pusa='pensive',
        zaoxiang_shidiao_zhanma='stone_charger',
    ),
    **at(
        'figures',
        zaxiang_tong_foxiang=('seated', dict(mat='bronze', back='none')),
        zaoxiang_dehua_damo='crossing_river',
        zo_tongliujin_fo='earth_touching',
        zaoxiang_dumu='bodhisattva',
        ci_tangsancai_ma='sancai_horse',
        zaoxiang_ganqi_fo=('seated', dict(mat='lacquer')),
        zaoxiang_wenshu=('bodhisattva', dict(kind='wenshu')),
        zaoxiang_foshou='stone_head',
        zaoxiang_zizai_guanyin='at_ease',
        guobao_taihe_fo='taihe_buddha',
    ),
    **{
        f'{name}.webp': dict(make=f'relics.{f}')
        for name, f in dict(
            art_relic_goujianjian='goujian',
            relic_qingnangshu='bamboo_book',
            art_relic_bianzhong='great_bell',
            art_relic_chanyi='folded_gauze',
            relic_lantingxu='orchid_preface',
            art_relic_liumay='galloping_stone',
            art_relic_shentongshu='sacred_tree',
            relic_jinren='bronze_giant',
            art_relic_muwuding='grand_ding',
            art_relic_jinshou='golden_beast',
            relic_jiulongjian='dragon_sabre',
            art_relic_shanghetu='river_scroll',
            art_relic_shuijingbei='crystal_cup',
            relic_beijingren='skull_cap',
            art_relic_dunhuang='cave_library',
            art_relic_nanhai='wreck_gold',
            relic_chuanguoyuxi='heirloom_seal',
            art_relic_yemingzhu='night_pearl',
            art_relic_feitian='flying_apsara',
            relic_jiuding='nine_cauldrons',
            art_relic_heshibi='peerless_disc',
        ).items()
    },
    **{
        f'relic_ms_{name}.webp': dict(make=f'milestones.{f}')
        for name, f in dict(baozhuang='jewel_pillar', bixie='winged_guard', misezhan='secret_cup', suiyue='glass_of_years', guanyin='thousand_hands').items()
    },
    **{
        f'db_heir_{name}.webp': dict(make=f'heirlooms.{f}')
        for name, f in dict(
            shark='ox',
            oldmoney='shadow_blue',
            fundmgr='gold_watch',
            cangerdai='badgers',
            whiteglove='snow_fishing',
            judge='unicorn',
            db01='pawn_sign',
            db02='salt_fleet',
            db03='proof_inkstone',
            db04='plum_gavel',
            db05='broken_axe',
            db06='pale_celadon',
            db07='magpie_pin',
            db08='tiger',
            db09='arm_spiral',
            db10='archive_book',
            db11='note_plate',
            db12='small_sphere',
            db13='worn_guanyin',
            db14='uncut_stone',
            db15='last_beads',
            db16='kiln_tests',
            db17='rusted_knife',
            db18='two_cats',
            db19='factory_box',
            db20='blank_book',
        ).items()
    },
    **{
        f'gp_{name}.webp': dict(make=f'legends.{f}')
        for name, f in dict(
            qingqiu='fox_hairpin',
            xuanniao='black_bird',
            yaotai='cloud_table',
            shengui='book_turtle',
            fuxi='fuxi',
            zhulong='dragon_lamp',
            chiyou='war_banner',
            cangjie='word_brush',
            kuafu='sun_chaser',
            hetu='river_charts',
            pangu='world_axe',
            nvwa='sky_stone',
            houyi='sun_bow',
            jinwu='sun_cowrie',
            xuanyuan='yellow_seal',
        ).items()
    },
    **{
        f'stone_{name}': dict(make='rough.stone_', light=dict(cutout=True, key=1.15), **kw)
        for name, kw in {
            'rough.png': dict(rind='yellow', seed=3),
            'wipe.png': dict(rind='black', seed=5, show='wipe', water=0.35),
            'window.png': dict(rind='white', seed=12, show='window', tone='晴水', water=0.6),
            'clear.png': dict(rind='red', seed=14, show='clear', water=0.85),
            'brick.webp': dict(rind='grey', seed=17, show='cut', tone='dead'),
            'bean.webp': dict(rind='yellow', seed=14, show='cut', water=0.05),
            'nuo.webp': dict(rind='white', seed=8, show='cut', tone='晴水', water=0.3),
            'ice.webp': dict(rind='black', seed=3, show='cut', tone='飘蓝花', water=0.7),
            'glass.webp': dict(rind='yellow', seed=26, show='cut', tone='晴水', water=1.0),
            'emperor.webp': dict(rind='black', seed=5, show='cut', tone='帝王绿', water=0.95),
            'violet.webp': dict(rind='white', seed=20, show='cut', tone='紫罗兰', water=0.6),
            'goldthread.webp': dict(rind='red', seed=29, show='cut', tone='金丝', water=0.5),
        }.items()
    },
    **{
        f"wealth/charity_{n:02d}.{'jpg' if n < 13 else 'webp'}": dict(make=f'charity.{f}')
        for n, f in enumerate(
            (
                'strays',
                'schoolbag',
                'school_bell',
                'village_books',
                'stone_bridge',
                'scholarship',
                'old_crafts',
                'country_hospital',
                'coming_home',
                'new_museum',
                'gala',
                'relief',
                'heritage',
                'thousand_lights',
            ),
            1,
        )
    },
    **{
        f'fw_plan_{f}.webp': dict(make=f'mending.{f}')
        for f in 'stabilize desalt reglue local mount rivet inpaint deep rebind reline reconstruct master'.split()
    },
    **{f'fw_mode_{name}.webp': dict(make=f'mending.{f}') for name, f in dict(safe='safe', std='standard', fine='fine', deep='thorough').items()},
    'fw_cloth.webp': dict(make='mending.bare_cloth'),
    **{
        f'tomb_item_{name}_161.webp': dict(make=f, view=dict(yaw=yaw))  # what the tombs give back, seen from another side
        for name, f, yaw in (('tongquan', 'bronzes.weight', 18), ('shijifeng', 'stamps.republic_cover', -14), ('huohua', 'curios.label_album', 14))
    },
    'noble/noble_crest.webp': dict(make='milestones.crest', light=dict(cutout=True, key=1.1, rim=1.5)),
    'yuanbao.png': dict(make='tools.ingot', light=dict(cutout=True, key=1.2, rim=1.4)),
    **{
        f'tool_{name}.png': dict(make=f'tools.{f}', light=dict(cutout=True, key=1.1, rim=1.3))
        for name, f in dict(
            patina='magnifier', kuan='loupe', liao='torch', work='calliper', aging='violet_lamp', form='handbook', motif='motif_book', era='dating_set'
        ).items()
    },
}

CRAFTS = 'disc plaque bangle beads ring gourd leaf ruyi guanyin vase censer necklace seal screen vista maitreya qilin dragon'.split()


def slots(craft, band):
    """How many colours a craft has in a band; the workshop folds its eight onto them."""
    return 4 if craft not in CRAFTS[9:15] else (3, 4, 8, 8)[band]


ROWS.update(
    {
        f'{craft}-{band}-{variant}-{slot}.webp': dict(make='gallery.piece', craft=craft, band=band, slot=slot, variant=variant)
        for slot in range(8)  # every piece in its first colour, then the quick prints of the others
        for variant in (1, 2)
        for band in (1, 0, 3, 2)
        for craft in CRAFTS
        if slot < slots(craft, band) and (variant == 1 or craft in CRAFTS[:9] and band < 3)
    }
)

BENCH = {
    **{
        f'rough{name}{stage}': dict(show=show, age=i, water=0.35 + 0.15 * i)
        for show, name, stages in (
            (None, '', ('', '-stage2', '-stage3', '-stage4')),
            ('wipe', '-wiped', ('', '-s2', '-s3', '-s4')),
            ('window', '-window', ('', '-s2', '-s3', '-s4')),
            ('clear', '-cleared', ('', '-s2', '-s3', '-s4')),
        )
        for i, stage in enumerate(stages)
    },
    **{f'rind-{name}': dict(rind=rind) for name, rind in dict(yellow='yellow', black='black', wax='wax', coarse='white').items()},
    'jade-stonewrap': dict(show='burst', water=0.6),
    'cut-failed': dict(show='cut', tone='dead', rubble=True),
    **{
        name: dict(show='cut', tone=tone, water=water)
        for name, tone, water in (
            ('jade-imperial', '帝王绿', 0.95),
            ('jade-green', '翠绿', 0.7),
            ('cut-lavender', '紫罗兰', 0.6),
            ('cut-gold', '琉璃金', 0.8),
            ('cut-ink', '墨翠', 0.8),
            ('cut-red', '红翡', 0.7),
            ('cut-flower', '飘蓝花', 0.7),
            ('cut-coarse', '晴水', 0.0),
            ('cut-cloudy', '晴水', 0.42),
            ('cut-ice', '晴水', 0.7),
            ('jade-highice', '晴水', 0.85),
            ('jade-glass', '晴水', 1.0),
        )
    },
    **{f'ov-{name}': dict(show='cut', tone=tone) for name, tone in (('cotton', 'cotton'), ('dirty', 'dirt'), ('crack-s', 'hair'), ('crack-l', 'crack'))},
}
ROWS.update(
    {
        f'{name}-v3.webp': dict(make='rough.on_the_bench', light=dict(cutout=True), **kw)
        for name, kw in BENCH.items()
    }
)
