/*
 * Finds a trophy's name and motto in a fixed table, with one range check that serves both public
 * functions.
 */
#include "pinyin/cups/CupDal.h"

namespace sprout::CupDal {
namespace {

struct Cup {
  const char *name, *intro;
};
// The position is the key: an inserted row would shift the trophies of the lessons after it.
constexpr Cup Cups[] = {
    {"初出茅庐", "首次完成任务，取得成就。"},
    {"略有小成", "继续完成任务，取得更多成就。"},
    {"年少有为", "年纪轻轻就有所作为。"},
    {"火眼金睛", "眼光锐利，能够识别真伪。"},
    {"勇敢无畏", "不怕危险和困难，有胆量，不退缩。"},
    {"乐于助人", "把帮助别人作为快乐的事情。"},
    {"见多识广", "遇到的事情很多，知道的知识很广。"},
    {"足智多谋", "非常聪明，能够巧妙地破解敌人的阴谋。"},
    {"雷厉风行", "办事果断，行动迅速。"},
    {"舍己为人", "舍弃自己的利益去帮助别人。"},
    {"持之以恒", "不怕困难，长久坚持下去。"},
    {"雪中送炭", "在别人有困难的时候及时给以帮助。"},
    {"乐观开朗", "不管遇上什么事情都可以很坦然地去面对。"},
    {"永不放弃", "对于认定的事情,不轻言放弃。"},
    {"熟能生巧", "对知识的掌握已经非常熟练了。"},
    {"见义勇为", "在别人遇到麻烦的时候，勇敢地挺身而出。"},
    {"锲而不舍", "有恒心，有毅力，不轻言放弃。"},
    {"同心协力", "团结一致，共同努力。"},
    {"大显身手", "充分显示出本领和才能。"},
    {"顶天立地", "完成所有的任务，成为一个顶天立地的小英雄。"},
};

// Cup 1 reads index 0. Cup 0 gives empty strings instead of null pointers, which std::string can't
// be built from.
Cup Find(int cupId) { return cupId >= 1 && cupId <= std::ssize(Cups) ? Cups[cupId - 1] : Cup{"", ""}; }

}  // namespace

std::string GetCupName(int cupId) { return Find(cupId).name; }
std::string GetCupIntro(int cupId) { return Find(cupId).intro; }

}  // namespace sprout::CupDal
