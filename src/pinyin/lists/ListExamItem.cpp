// A card in the pinyin sub-app's list of tests. It shows the test's topics and the best score with its date.
#include "pinyin/lists/ActivityCard.h"
#include "pinyin/papers/TestInformation.h"
#include "pinyin/ui/GameManagerSpell.h"
#include "platform/TextFormats.h"

namespace sprout {
namespace {

// `second` may be an empty string; ShowTopic then hides its line.
struct Topic {
  int test;
  const char *lesson, *first, *second;
};
// The topics of those tests whose cards are made from a shared template. The other templates already contain
// their topics.
constexpr Topic Topics[] = {{1, "单韵母：", "认识四线三格", "韵母的四个声调"},
                            {2, "单韵母：", "熟悉四线三格", "熟悉四个声调"},
                            {3, "声母：", "对应的常见字拼读", "区分声母和韵母"},
                            {4, "声母：", "区分声母和韵母", "d t n l的拼读"},
                            {5, "声母：", "对应的常见字拼读", "j q x的特殊用法"},
                            {8, "整体认读音节：", "z c s r的整体认读音节拼法", ""},
                            {9, "声母：", "y和i，w和u的区分", "整体认读音节：yi  wu  yu  ye"},
                            {10, "复韵母：", "对应的常见字拼读", "复韵母的标调方法"},
                            {11, "复韵母：", "对应的常见字拼读", "复韵母的标调方法"},
                            {12, "复韵母：", "对应的常见字拼读", "整体认读音节yue "}};

// Tests up to 13 are titled by their number. From 14 on the titles are fixed: 14 gets the first,
// and any higher number gets the second.
std::string TitleOf(int test) {
  if (test >= 14) return test == 14 ? "综合测试一" : "综合测试二";
  return "测试" + ApplicationUtilSpell::GetChineseNum(test);
}

}  // namespace

// Replaces the base class's Show without calling it, because a test shows a score and a date
// instead of the mark for a finished activity. The base class still handles the lock and the tap.
class ListExamItem : public ActivityCard {
 public:
  ListExamItem() : ActivityCard(LevelResTypeSpell::Exam, "exam") {}

 private:
  DESCRIBED;
  void Show(const StudyProgressInfoPinYin& lesson) override;
  void ShowTopic();
  void Begin() override;

  Ref<Text> textLesson1, textIntrol1, textIntrol2, textDate, textScore;
  Ref<Object> goIntrol2, goDate, goScore;
};

void ListExamItem::Show(const StudyProgressInfoPinYin& lesson) {
  textTitle->text = TitleOf(itemIndex);
  ShowLetter();
  if (!isPad) ShowTopic();
  const float score = Result(lesson);
  // A score of 0 hides both the score and the date. This covers a lesson never played, whose
  // progress record is empty.
  goScore->SetActive(score != 0);
  goDate->SetActive(score != 0);
  // Prints at most seven significant digits and no trailing zeros: 95 appears as "95" and 87.5 as
  // "87.5".
  textScore->text = fmt::format("{:.7g}", score);
  // Must use the same IsSecond test as Result, or the card would show the score of one test with
  // the date of the other.
  textDate->text = kind.Table().IsSecond(itemIndex) ? lesson.Exam2Date : lesson.ExamDate;
}

void ListExamItem::ShowTopic() {
  auto topic = std::ranges::find(Topics, itemIndex, &Topic::test);
  // Tests 6, 7, 13, 14 and 15 have no row, so their cards keep the texts of their template.
  if (topic == std::end(Topics)) return;
  textLesson1->text = topic->lesson;
  textIntrol1->text = topic->first;
  textIntrol2->text = topic->second;
  goIntrol2->SetActive(*topic->second != '\0');
}

// Loads the test before leaving, so the child stays in the list with a message if that fails.
// Cards count from 1 and the loader from 0: card 1 asks for 0.
void ListExamItem::Begin() {
  if (!ReadTestInformation::getInstance().LoadTestInformation(itemIndex - 1))
    return GameManagerSpell::Provide().ShowMsg("这份试卷暂时打不开，先做别的吧！");
  ApplicationUtilSpell::quitType = ApplicationUtilSpell::ExamList;
  AndroidHelper::LoadSceneSpell("ExamScene", false);
}

DESCRIBE(ListExamItem, Base(ActivityCard), Field(textLesson1), Field(textIntrol1), Field(textIntrol2),
         Field(textDate), Field(textScore), Field(goIntrol2), Field(goDate), Field(goScore));

}  // namespace sprout
