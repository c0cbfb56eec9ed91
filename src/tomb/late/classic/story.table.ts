/** A side event between two spins of the classic compass: the scene and the possible answers. */
export interface StoryEventDef {
  id: string;
  title: string;
  open: string;
  /** The three answers, and the outcome of the first. */
  steady: string;
  probe: string;
  seal: string;
  safe: string;
}

// biome-ignore format: a table
export const STORY_EVENTS: readonly StoryEventDef[] = [
  { id: 'drip', title: '滴水', open: '水一滴一滴落在铜盆里，盆是干的。', steady: '数着水声过去', probe: '掀开铜盆', seal: '在墙上划一道', safe: '数到四十七，水声停了，你们也过去了。' },
  { id: 'steps', title: '脚印', open: '灰上有一行脚印，走到墙根就没了。', steady: '踩着旧印子走', probe: '敲那面墙', seal: '撒一把石灰', safe: '脚印踩得实，底下没有翻板。' },
  { id: 'lamp', title: '旧灯', open: '壁龛里一盏陶灯，灯芯还是热的。', steady: '绕开壁龛', probe: '搬开陶灯', seal: '把灯口朝里转', safe: '走出十步回头，那盏灯没跟着亮。' },
  { id: 'rope', title: '断绳', open: '井口垂着半截麻绳，绳头是新断的。', steady: '贴着井沿走', probe: '顺绳往下照', seal: '系上一截红布', safe: '井沿青砖都牢靠，没掉下一块。' },
  { id: 'bell', title: '铜铃', open: '门楣上挂着一只没有舌头的铜铃，刚才响过。', steady: '用布裹住铃', probe: '摘下铜铃', seal: '记下门的朝向', safe: '布裹得紧，一路没再听见响。' },
  { id: 'grain', title: '谷仓', open: '陶仓裂了口，谷壳从里头往外淌。', steady: '等谷壳淌完', probe: '伸手进仓里摸', seal: '拿瓦片堵上', safe: '淌了半袋烟工夫，底下露出平地。' },
  { id: 'mirror', title: '铜镜', open: '墙上铜镜照得见灯，照不见提灯的人。', steady: '低头走过', probe: '取下铜镜', seal: '把镜子翻过去', safe: '没人抬头，也没人掉队。' },
  { id: 'door', title: '半扇门', open: '石门开了半扇，门轴上的油还没干。', steady: '先支住门再过', probe: '看门后有什么', seal: '用墨线记下门缝', safe: '木楔吃住了劲，门没动。' },
  { id: 'paper', title: '纸人', open: '一排纸人朝墙站着，数来数去差一个。', steady: '从队尾绕过去', probe: '翻看纸人身后', seal: '点上一炷香', safe: '绕过去再数，一个不少。' },
  { id: 'salt', title: '白霜', open: '地砖泛着白霜，踩上去咯吱响，响声比脚步多一下。', steady: '脱了鞋走', probe: '撬起那块砖', seal: '在霜上画个圈', safe: '光脚走完三丈，只剩自己的声音。' },
  { id: 'chest', title: '漆箱', open: '漆箱没上锁，盖子被什么从里头顶着。', steady: '压上一块石头', probe: '打开漆箱', seal: '贴一张封条', safe: '石头压稳了，箱子不再动。' },
  { id: 'bridge', title: '木桥', open: '暗沟上搭着两块棺板，板上有车辙。', steady: '一个一个过', probe: '照照沟底', seal: '记下板上的字', safe: '棺板沉，踩上去没有响，都过去了。' },
  { id: 'wind', title: '回风', open: '灯焰忽然朝里倒，前面却是死墙。', steady: '护住灯等风停', probe: '找那道风口', seal: '插一支小旗', safe: '风停了，灯芯只短了一分。' },
  { id: 'bowl', title: '供碗', open: '供桌上七只碗，六只有灰，一只是干净的。', steady: '不碰供桌', probe: '端起干净的碗', seal: '添上一撮土', safe: '从桌边侧身过去，碗一只没响。' },
  { id: 'scroll', title: '湿卷', open: '竹简堆里伸出一角绢，潮得能拧出水。', steady: '让它留在原处', probe: '抽出那角绢', seal: '盖上油布', safe: '简堆晃了晃，没有塌。' },
  { id: 'knock', title: '敲棺', open: '棺里敲了三下，外头的人都没动。', steady: '退到墙根等着', probe: '回敲三下', seal: '钉牢松了的钉子', safe: '等了一袋烟，再没有第四下。' },
  { id: 'stairs', title: '多一级', open: '下来时数过台阶，往回看多出一级。', steady: '摸着墙走', probe: '看多出来的那级', seal: '每级放一枚铜钱', safe: '手没离墙，脚下没踩空。' },
  { id: 'needle', title: '磁针', open: '罗盘针慢慢转了一圈，停在来路上。', steady: '收起罗盘等一等', probe: '顺着针往回找', seal: '画下针的方位', safe: '再打开，针又指着北了。' },
  { id: 'cloth', title: '红绳', open: '梁上垂着一根红绳，绳结打得和你们的一样。', steady: '从绳下弯腰过去', probe: '解开绳结', seal: '另打一个结', safe: '绳子擦着帽檐，没缠上人。' },
  { id: 'well', title: '枯井', open: '石子扔进枯井，过了很久，井里有人应了一声。', steady: '快步走开', probe: '放灯下去看', seal: '盖上井板', safe: '走过两道门，应声听不见了。' },
];

export const STORY_TOMB_MOODS: Readonly<Record<string, string>> = {
  fox: '岭上的风灌进盗洞，带下来几片烧过的纸钱',
  vermilion: '朱砂沾了一手，红绳一根接一根垂到地上',
  seven: '甬道顶上排着七颗铜钉，磁针朝最暗的那颗偏',
  salt: '砖上结着盐霜，潮气钻进袖口',
  mirror: '裂镜里有四盏灯，你们只带了一盏',
  dragon: '水顺着台阶往下淌，听声音，底下还有台阶',
  suspend: '栈道贴着崖壁，断钟底下隔一会儿嗡一声',
};

export interface StoryPressureDef {
  id: 'green' | 'mixed' | 'flat' | 'red' | 'deep';
  name: string;
  line: string;
}

export const STORY_PRESSURES: readonly StoryPressureDef[] = [
  { id: 'green', name: '吉象未散', line: '铜针停在吉位，微微发颤。' },
  { id: 'mixed', name: '吉凶相冲', line: '两枚针各指一边，谁也不让。' },
  { id: 'flat', name: '平象无声', line: '三枚针都停了，屋里还是老样子。' },
  { id: 'red', name: '凶象压顶', line: '针尖朝下，顶上落了一把沙。' },
  { id: 'deep', name: '深处回响', line: '针停了，底下还有什么在转。' },
];
