// The panel on the parents' page of the pinyin sub-app with the learner's progress: a button for each lesson,
// and the results in the five parts of the chosen lesson.
#include "engine/core/World.h"
#include "engine/ui/Progress.h"
#include "pinyin/progress/ActivityKind.h"
#include "pinyin/progress/ProgressService.h"
#include "pinyin/ui/GameManagerSpell.h"

namespace sprout {
namespace {

using Lesson = StudyProgressInfoPinYin;

// Takes channels from 0 to 255 and returns fractions of 1, so 51 becomes 0.2.
constexpr Color Rgb(int red, int green, int blue) { return {red / 255.f, green / 255.f, blue / 255.f, 1}; }

constexpr Color studyLessonNumColor = Rgb(71, 75, 93), noStudyLessonNumColor = Rgb(135, 143, 178),
                studyPercentColor = Rgb(180, 133, 111), noPersentColor = Rgb(174, 127, 2),
                cupLessonNumColor = Rgb(164, 73, 48), nocupLessonNumColor = Rgb(70, 85, 96),
                cupLessonContentColor = Rgb(162, 70, 45), nocupLessonContentColor = Rgb(62, 75, 86);
constexpr Color recognizePersentColor = Rgb(198, 73, 11), writePersentColor = Rgb(51, 91, 204),
                readPersentColor = Rgb(152, 50, 0), spellPersentColor = Rgb(25, 147, 43),
                testPersentColor = Rgb(128, 60, 196);
// Background colours of the lesson buttons: the first for lessons that the learner has begun, the second for
// all others.
constexpr Color Warm = Rgb(255, 240, 205), Cool = Rgb(240, 241, 248);

// Indexed with the lesson number minus 1, so the order must follow the lessons. If LessonCount
// grows without a new title here, this still compiles, but the last entries are null pointers.
constexpr const char* lessonContentList[ProgressService::LessonCount] = {
    "学习a、o、e三个单韵母",
    "学习i、u、ü三个单韵母",
    "学习b、p、m、f四个声母",
    "学习b、p、m、f的拼读",
    "学习d、t、n、l四个声母",
    "学习d、t、n、l的拼读",
    "学习g、k、h、j、q、x六个声母",
    "学习g、k、h、j、q、x的拼读",
    "学习声母三拼音节",
    "学习z、c、s、zh、ch、sh、r",
    "整体认读音节zi、ci、si、zhi、chi、shi、ri",
    "学习z、c、s、zh、ch、sh、r的对比拼读",
    "学习y、w以及y、w的拼读。整体认读音节yi、wu、yu、ye",
    "复韵母ai、ei、ui的学习与拼读",
    "复韵母ao、ou、iu的学习与拼读",
    "ie、üe、er的学习与拼读，整体认读音节yue",
    "学习前鼻韵母an、en、in、un、ün",
    "学习后鼻韵母ang、eng、ing、ong",
    "学习前鼻音和后鼻音的拼读对比",
    "整体认读音节yuan、yin、yun、ying",
};

// `row` is the name of a child of `parts`; `ink` colours its percentage once the lesson has been
// begun.
struct Part {
  const char* row;
  LevelResTypeSpell type;
  Color ink;

  // A type without an ActivityKind counts as one activity, so its row is shown in every lesson.
  int CountIn(int lesson) const {
    const ActivityKind* kind = ActivityKind::Of(type);
    return kind ? kind->Table().CountIn(lesson) : 1;
  }
  // Where a lesson has more than one activity of the kind, the result is the mean of the two
  // fields that the kind points to: 80 and 50 give 65. Otherwise the second field is left out,
  // because a 0 in it would halve the first. A type without an ActivityKind takes its result from
  // `Game`.
  float PercentOf(const Lesson& lesson) const {
    const ActivityKind* kind = ActivityKind::Of(type);
    if (!kind) return lesson.Game;
    return CountIn(lesson.LevelId) > 1 ? (lesson.*kind->first + lesson.*kind->second) / 2
                                       : lesson.*kind->first;
  }
};
constexpr Part Parts[] = {{"Recognize", LevelResTypeSpell::Game, recognizePersentColor},
                          {"Write", LevelResTypeSpell::Write, writePersentColor},
                          {"Read", LevelResTypeSpell::Read, readPersentColor},
                          {"Spell", LevelResTypeSpell::Spell, spellPersentColor},
                          {"Test", LevelResTypeSpell::Exam, testPersentColor}};

void Write(Object* label, std::string text, Color ink) {
  label->Get<Text>()->text = std::move(text);
  label->Get<Text>()->color = ink;
}

// Rounds to the nearest whole number, with halves going away from zero: 66.5 becomes "67%".
std::string Percent(float value) { return fmt::format("{}%", std::lround(value)); }

}  // namespace

class SettingStatusUI : public Component {
 public:
  void Awake() override;
  void OnEnable() override;
  void OnClickLesson(int lesson);
  // `cupId` is a lesson number counted from 1. Binding a new list doesn't hide the cup again.
  void setLessonBtnCupShow(int cupId) { ButtonOf(cupId)->Child("Cup")->SetActive(true); }

 private:
  DESCRIBED;
  // Finds the button by its position, so the children of `content` must stay in lesson order.
  // Lesson 1 is child 0.
  Object* ButtonOf(int lesson) const { return content->Child(lesson - 1); }
  const Lesson* Studied(int lesson) const;
  void Bind(std::vector<Lesson> list);
  void SetLessonProgress(int lesson);
  void SetProgress(int lesson);
  void setUserCupShow(bool hasLearn);

  Ref<Object> content;  // the list of lessons; its first child is copied to make a button for each lesson
  Ref<Text> lessonNumText, textLessonTitle;
  Ref<Object> parts, curSelectIconObj;
  std::vector<Lesson> progressList;
};

void SettingStatusUI::Awake() {
  while (content->ChildCount() < ProgressService::LessonCount) Clone(content->Child(0), content);
  for (int lesson = 1; lesson <= ProgressService::LessonCount; ++lesson) {
    ButtonOf(lesson)->SetName(fmt::format("btnLesson{}", lesson));
    ButtonOf(lesson)->Get<Button>()->click.Add([this, lesson] { OnClickLesson(lesson); });
  }
  // Until the first answer arrives, an empty list shows each lesson as not begun and selects
  // lesson 1.
  Bind({});
}

void SettingStatusUI::OnEnable() {
  GameManagerSpell::Provide().ShowLoading("正在获取用户学习进度");
  StudyDalSpell::GetStudyProgress([self = Ref(this)](const ApiModelListInfo<Lesson>& cloud, std::string) {
    GameManagerSpell& ui = GameManagerSpell::Provide();
    // The loading box is closed before the check of `self`, so that it also goes away if the panel
    // was destroyed while the request ran.
    ui.HideLoading();
    if (!self) return;
    if (!cloud) ui.ShowMsg("获取服务器最新的学习进度失败，自动读取本地进度", {}, TextAnchor::MiddleLeft);
    self->Bind(cloud ? cloud.Data : ProgressService::getInstance().GetList());
  });
}

// The pointer leads into `progressList` and is valid only until Bind replaces the list. Null means
// that the learner has no record for the lesson.
const Lesson* SettingStatusUI::Studied(int lesson) const {
  const auto found = std::ranges::find(progressList, lesson, &Lesson::LevelId);
  return found == progressList.end() ? nullptr : &*found;
}

// The list must be stored first, because the drawing methods look lessons up in it. Each call also
// moves the selection back to lesson 1, even if parents had chosen another one.
void SettingStatusUI::Bind(std::vector<Lesson> list) {
  progressList = std::move(list);
  for (int lesson = 1; lesson <= ProgressService::LessonCount; ++lesson) SetLessonProgress(lesson);
  OnClickLesson(1);
}

// A record is enough for a lesson to count as begun; with a progress of 0 it shows "0%" instead of
// "未学".
void SettingStatusUI::SetLessonProgress(int lesson) {
  const Lesson* studied = Studied(lesson);
  Object* button = ButtonOf(lesson);
  button->Child("face")->Get<Image>()->color = studied ? Warm : Cool;
  Write(button->Child("Text"), std::to_string(lesson), studied ? studyLessonNumColor : noStudyLessonNumColor);
  Write(button->Child("NoStudyText"), studied ? Percent(ProgressService::GetLevelProgress(*studied)) : "未学",
        studied ? studyPercentColor : noStudyLessonNumColor);
}

// `lesson` must lie between 1 and LessonCount, since it also picks the title. The old mark is
// hidden first, so tapping the same lesson again leaves its mark on.
void SettingStatusUI::OnClickLesson(int lesson) {
  if (curSelectIconObj) curSelectIconObj->SetActive(false);
  curSelectIconObj = ButtonOf(lesson)->Child("mark");
  curSelectIconObj->SetActive(true);
  lessonNumText->text = fmt::format("第{}课", lesson);
  textLessonTitle->text = lessonContentList[lesson - 1];
  SetProgress(lesson);
  setUserCupShow(Studied(lesson));
}

// Only recolours the heading; no object is shown or hidden here.
void SettingStatusUI::setUserCupShow(bool hasLearn) {
  lessonNumText->object->Parent()->Get<Image>()->color = hasLearn ? Warm : Cool;
  lessonNumText->color = hasLearn ? cupLessonNumColor : nocupLessonNumColor;
  textLessonTitle->color = hasLearn ? cupLessonContentColor : nocupLessonContentColor;
}

void SettingStatusUI::SetProgress(int lesson) {
  const Lesson* studied = Studied(lesson);
  for (const Part& part : Parts) {
    Object* row = parts->Child(part.row);
    const float percent = studied ? part.PercentOf(*studied) : 0;
    row->SetActive(part.CountIn(lesson) > 0);
    row->Child("icon")->groupAlpha = studied ? 1.f : 0.45f;
    // The bar takes a fraction, so 65 percent becomes 0.65.
    row->Child("process")->Get<ProgressBar>()->Set(percent / 100);
    Write(row->Child("Text"), Percent(percent), studied ? part.ink : noPersentColor);
  }
}

DESCRIBE(SettingStatusUI, Field(content), Field(lessonNumText), Field(textLessonTitle), Field(parts),
         Method(OnClickLesson), Method(setLessonBtnCupShow));

}  // namespace sprout
