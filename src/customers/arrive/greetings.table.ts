/**
 * What a seller says as he comes in when his kind has no stories of its own. %N% is the object.
 * He is 他 outside the quotes; a woman's greeting is turned into 她.
 */
export const CUST_STORY_GENERIC: readonly string[] = [
  '他把%N%放在柜上：「好些年前赶集买的，如今想换点现钱，劳您给断一断。」',
  '他叹了口气：「家里急等着用钱，%N%，您这儿收不收？」',
  '他解开一条旧毛巾：「%N%，压箱底二十年了，您给看看。」',
  '他在柜台前搓着手：「真的假的我看不出来，您给句实在话。」',
  '他放下东西，往后退了一步：「%N%这样的，我那儿还有几件，先拿一件来试试您的价。」',
  '他伸着脖子看你的货架：「隔壁老刘卖个碗，抱回一台彩电。我这%N%，总不能比碗差吧？」',
  '他把%N%递过来，又往回缩了缩：「您先看看，不合适我就拿回去。」',
  '他站在门口犹豫了半天：「舅舅留下的东西，一家子人谁也不知道该怎么办。」',
];

/** The same, every one of them naming the object. */
export const CUSTOMER_GENERIC_V183: readonly string[] = [
  '他先问要不要把包布取下来：「%N%，您慢慢看，我在这儿等。」',
  '他借了块干净抹布，垫在%N%底下：「看出什么毛病，您直说。」',
  '他指指窗户：「要不要往亮处挪挪？%N%，您看仔细了。」',
  '「%N%，您照实说。」他说完便坐到一边去了。',
  '他把%N%转了个面，叫你两边都看看：「好的坏的都在这儿。」',
  '他从门外招呼人搭了把手，把%N%放稳：「来一趟不容易，您给好好看看。」',
  '他拍了拍身上的灰：「%N%，是好是坏，您给句实话。」',
  '他掏出手绢擦了擦手，才去碰%N%：「收不收，您给个准话。」',
];
