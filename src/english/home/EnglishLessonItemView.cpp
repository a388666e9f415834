/*
 * Fills in a lesson's card and animates the mascot on it. Init loads pictures, texts and
 * animations and marks the finished activities; SetCurLesson, called after it, puts the mascot
 * beside the activity that is next. From then on the mascot keeps itself going: the end of an
 * animation reaches AnimationEventHandler, which starts the following one. An activity's number, 0
 * to 3, is the common index into the positions, texts, and title and background animations.
 */
#include "english/home/EnglishLessonItemView.h"

#include "accounts/centre/CommonMergeManager.h"
#include "engine/motion/Animator.h"
#include "english/home/GuideVoice.h"
#include "platform/AppConst.h"
#include "ui/AudioHelper.h"

namespace sprout {
namespace {

constexpr std::string_view LESSON_PATH = "Sprites/EnglishMainNew/item/lessons/",
                           DBDATA_PATH = "Animations/EnglishMainNew/lessons/";
constexpr const char* TITLEs[EnglishLessonCount] = {
    "拯救热气球", "失控的货车", "寻找七色花", "城市大停电", "乌鸦的侵袭", "鸭子失踪记", "复活果树",
    "逃跑的动物", "被困摩天轮", "老鼠来捣乱", "危险的落石", "生病的小象", "气球节意外", "庄园着火了",
    "交通大瘫痪", "积压的快递", "乱跑的家具", "珍贵的记忆", "丢失的情绪", "参观博物馆"};
constexpr Vec2 zefV3s[] = {{-78, -3}, {118, -3}, {317, -3}, {507, -3}};

// The colours and background pictures of a lesson's title, in the order of the enumeration LabelStyle.
constexpr struct {
  Color color;
  const char* title;
} Styles[] = {{{0.3137255f, 0.5568628f, 0.7647059f, 1}, "4"},
              {{0.7019608f, 0.7019608f, 0.7019608f, 1}, "1"},
              {{0.7882353f, 0.47058824f, 0, 1}, "5"}};

// The order of the mascot's animations. When the animation `completed` has ended, the animation `next` is
// played `times` times.
constexpr struct {
  const char *completed, *next;
  int times;
} Call[] = {{"3", "4", 1}, {"4", "5", 1}, {"5", "6", 6}, {"6", "7", 1}, {"7", "2", 15}};

namespace EnglishDragonBonesManager {

// Creates a skeleton animation from its file. It can't be looked up among the loaded skeletons, because these
// are removed at the end of a lesson.
Armature* CreateAnimationObject(const std::string& path, Object* parent) {
  return SkeletonStore::Shared().Build({}, path, parent);
}

}  // namespace EnglishDragonBonesManager
}  // namespace

std::string EnglishLessonItemView::Title(int lesson) {
  return lesson >= 1 && lesson <= EnglishLessonCount ? TITLEs[lesson - 1] : "";
}
std::string EnglishLessonItemView::Letter(int lesson) {
  // Lesson 3 gives 'A' + 2 and 'a' + 2, that is "Cc". The result is a letter only for lessons 1 to
  // 26.
  return fmt::format("{:c}{:c}", 'A' + lesson - 1, 'a' + lesson - 1);
}

void EnglishLessonItemView::Init(int lesson) {
  curLesson = lesson;
  lessonImage->picture = Load<Picture>(fmt::format("{}1/{}", LESSON_PATH, lesson));
  // For lesson 3, the first of these pictures is "2/10003" and the second "3/10003" below
  // LESSON_PATH; folder 1 holds the lesson's own picture.
  for (size_t i = 0; i < classImgs.size(); ++i)
    classImgs[i]->picture = Load<Picture>(fmt::format("{}{}/{}", LESSON_PATH, i + 2, 10000 + lesson));
  lessonArma = EnglishDragonBonesManager::CreateAnimationObject(
      fmt::format("{0}{1}/{1}", DBDATA_PATH, lesson), animObject);
  if (lessonArma) lessonArma->Play("1");
  lessonTexts[0]->text = Title(lesson);
  lessonTexts[1]->text = fmt::format("{:02}", lesson);
  lessonTexts[2]->text = fmt::format("{:02}", lesson);
  lessonTexts[3]->text = Letter(lesson);
  for (auto& title : titleArmas) title->Play("1");
  // Only the first layer reports the end of an animation. If both did, each step of the chain
  // would be started twice.
  zefArma[0]->complete.Add([this](std::string animation) { AnimationEventHandler(animation); });
  chain->SetActive(lesson < EnglishLessonCount);

  const auto* record = EnglishStudyProgressService::getInstance().GetProgress(lesson);
  // Without a record no activity counts as finished, and the card keeps the look set above.
  if (!record) return;
  const int parts[] = {record->Game, record->Book, record->Assessment, record->Spell};
  for (int i = 0; i < std::ssize(parts); ++i) {
    if (parts[i] != 1) continue;
    backgroundArmas[i]->Play("11");
    SetTextColor(LabelStyle::Done, i);
  }
}

void EnglishLessonItemView::SetTextColor(LabelStyle state, int index) {
  const auto& style = Styles[static_cast<int>(state)];
  lessonTexts[index]->color = style.color;
  lessonTexts[index]->outlineColor = style.color;
  lessonTexts[index]->shadowColor = style.color;
  titleArmas[index]->Play(style.title);
}

void EnglishLessonItemView::Lock(EnglishStudyType part) { locks[static_cast<size_t>(part)]->SetActive(true); }

void EnglishLessonItemView::SetCurLesson(int lesson, int prgress) {
  // `classImgs` has no picture for activity 0, so 0 becomes -1 and 2 becomes 1. playZef reads the
  // value after its wait, so it is set before the task starts.
  curProgress = prgress - 1;
  if (lesson != curLesson) return;
  StartTask(playZef("1", 1, prgress));
  SetTextColor(LabelStyle::Current, prgress);
}

Task EnglishLessonItemView::playZef(std::string state, float late, int pos) {
  co_await Seconds{late};
  for (auto& layer : zefArma) {
    layer->object->SetActive(true);
    layer->object->SetLocalPosition({zefV3s[pos].x, zefV3s[pos].y, 0});
  }
  PlayMascot(state, -1);
  titleArmas[pos]->Play("2");
  backgroundArmas[pos]->Play("1");
  co_await Seconds{0.5};
  backgroundArmas[pos]->Play("2", 0);
  // The activity's own picture moves; activity 0 has the lesson's skeleton instead, which is null
  // if it couldn't be created.
  if (curProgress >= 0) PlayImagefloat();
  else if (lessonArma) lessonArma->Play("2", 0);
}

void EnglishLessonItemView::PlayImagefloat() {
  classImgs[curProgress]->object->Get<Animator>()->Play("updown");
}

void EnglishLessonItemView::ShowMascot(bool isShown) {
  for (auto& layer : zefArma) layer->object->SetActive(isShown);
}

void EnglishLessonItemView::PlayMascot(const std::string& animation, int times) {
  for (auto& layer : zefArma) layer->Play(animation, times);
}

void EnglishLessonItemView::AnimationEventHandler(const std::string& completed) {
  // Follows the table: after "3" come "4", "5", six times "6", "7" and fifteen times "2".
  for (const auto& step : Call)
    if (completed == step.completed) return PlayMascot(step.next, step.times);
  if (completed != "1" && completed != "2") return;
  // TapHereTime counts the spoken invitations left and is shared by all cards. With 2 left, the
  // end of "1" starts the chain at "3" and leaves 1; the "2" at the chain's end starts it once
  // more. At 0, "1" is followed by fifteen times "2", and "2" by itself with 0 as the number of
  // times.
  if (EnglishAppConst::TapHereTime < 1) return PlayMascot("2", completed == "1" ? 15 : 0);
  --EnglishAppConst::TapHereTime;
  PlayMascot("3", 1);
  AudioHelper::PlayAudio(AudioHelper::SceneVoice(), GuideVoice("English/Main/taphere"));
}

void EnglishLessonItemView::OnClickLession() {
  lessonOnClickAction(curLesson);
  CommonMergeManager::CenterAppStartEnglish();
}

DESCRIBE(EnglishLessonItemView, Field(lessonImage), Field(animObject), Field(chain), Field(zefArma),
         Field(titleArmas), Field(backgroundArmas), Field(lessonTexts), Field(locks), Field(classImgs),
         Method(OnClickLession), Method(OnClickDraw), Method(OnClickTest), Method(OnClickFun));

}  // namespace sprout
