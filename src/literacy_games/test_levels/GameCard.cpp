/*
 * Runs the card game, one turn per call of `ShowKp`. `Start` deals the turns and loads the cards;
 * `RunTurn` waits for them, shows the words and speaks the question. `Update` then turns a tap
 * into a right or wrong answer. A right one plays two animations, after which
 * `OnAnimationComplete` moves on to the next question and raises `ActionChooseTrue`. `isKp` says
 * whether cards take taps, and `kpCount` is the index of the current question.
 */
#include "literacy_games/test_levels/GameCard.h"

#include "engine/core/Clock.h"
#include "engine/files/ScriptReach.h"
#include "engine/motion/Tween.h"
#include "engine/physics/HitShapes.h"
#include "engine/ui/Pointer.h"
#include "lessons/LevelSceneHelper.h"
#include "lessons/modules/Toolbar.h"
#include "literacy_games/FolderSkeleton.h"
#include "resources/FileUtil.h"
#include "resources/loading/BundleRegistry.h"
#include "ui/AudioHelper.h"
#include "ui/Say.h"
#include "ui/animation/DragonBonesCache.h"

namespace sprout {
namespace {

constexpr Vec2 Lowered{0, -5}, Raised{0, -2.5f};
// Offsets within a word's block of animations. Word 1 has the animations 1 to 4 and word 2 has 6
// to 9, in the order of this list.
enum Motion { Comes = -4, Leaves, IsRight, IsWrong };

std::string AnimationOf(int word, Motion motion) { return std::to_string(5 * word + motion); }
// Slots count from 1 and are centred on slot 3: slot 1 is at x = -3.4 and slot 5 at 3.4.
Vec3 KpPoint(int slot) { return {1.7f * (slot - 3), 0, -1}; }

// Returns the length of the sound, so that a task can wait until it has been played.
Seconds PlayBuiltIn(AudioSource* source, const std::string& name) {
  const auto clip = Load<Clip>("Audios/" + name);
  source->Play(clip);
  return Seconds{LengthOf(clip)};
}

void SayDamaged() { ShowMsg("场景加载不成功，请返回重试", LevelSceneHelper::ActionBack); }

}  // namespace

std::string GameCard::LoadFile(std::string filePath) {
  CheckScriptReads(filePath);
  return FileUtil::LoadFile(filePath);
}

void GameCard::Start() {
  const auto configuration = ResourcesUtil::Load<TextFile>("GameCard.txt");
  auto dealt = configuration ? DealCardTurns(configuration->text) : std::nullopt;
  // `turns` stays empty then, which makes `ShowKp` and `DownKp` do nothing.
  if (!dealt) return LogWarning("GameCard.txt is missing or cannot be read");
  turns = std::move(*dealt);
  root = Object::Create("kp");
  root->SetPosition(Lowered);
  for (auto* source : {&audioPlayer, &TipsPlayer, &soundPlayer}) *source = root->Add<AudioSource>();
  // Continues at the question stored outside this object instead of starting from the first one.
  kpCount = LevelSceneHelper::KpCount;
  StartTask(CreateCards());
}

Task GameCard::CreateCards() {
  const std::string dataName = "KpCard_" + std::to_string(LevelSceneHelper::LevelId);
  if (!co_await LoadFolderSkeleton(LevelSceneHelper::GetGameCommonPath() + "GameCard/", dataName))
    co_return SayDamaged();
  for (int slot = 1; slot <= CardTurn::Cards; ++slot) {
    Armature* card = ZefFactory::zefFactory().Build("kapai", dataName);
    // Stopping here leaves `kpDbs` incomplete, so `RunTurn` keeps waiting and no question begins.
    if (!card) co_return SayDamaged();
    card->object->SetName("KpCard" + std::to_string(slot));
    card->object->SetParent(root);
    card->object->SetLocalPosition(KpPoint(slot));
    // `Update` finds the tapped card by this shape.
    card->object->Add<HitBox>()->size = Vec2{1.2f, 1.55f};
    card->order = 4000 + slot;
    // The reference to the game is checked first, because an animation can end after the game is
    // gone.
    card->complete.Add([self = Ref(this)](std::string name) {
      if (self) self->OnAnimationComplete(name);
    });
    card->Play("1");
    kpDbs.push_back(card);
  }
}

// Shows a pointing finger at the right card, but only for the first question of level 1.
Task GameCard::CreateTips() {
  if (LevelSceneHelper::LevelId != 1 || kpCount > 0 || tipsObj) co_return;
  if (!co_await LoadFolderSkeleton(LevelSceneHelper::GetGameCommonPath() + "tips/", "Tips_")) co_return;
  // Stops if, during loading, the child has answered or another call has created the pointing finger.
  if (kpCount > 0 || clooseTag > 0 || tipsObj) co_return;
  Armature* hand = ZefFactory::zefFactory().Build("drt", "Tips_");
  if (!hand) co_return;
  tipsObj = hand->object;
  tipsObj->SetName("Tips");
  tipsObj->SetParent(root);
  tipsObj->SetLocalPosition(KpPoint(SlotOfTarget()) + Vec3{0.68f, -0.6f, 0});
  hand->order = 5000;
  hand->Play("2");
}

void GameCard::HideTips() {
  if (tipsObj) tipsObj->SetActive(false);
}

// Returns the words asked for, counted from 0, in the order in which they were dealt; nothing is
// drawn at random here.
std::vector<int> GameCard::GetRandomNum() const {
  std::vector<int> targets;
  for (const CardTurn& turn : turns) targets.push_back(turn.target);
  return targets;
}

int GameCard::SlotOfTarget() const {
  // `target` counts from 0, but `layout` holds numbers from 1. With target 4 and layout {3, 1, 5,
  // 2, 4}, the 5 is at index 2, so the result is slot 3.
  return int(std::ranges::find(Turn().layout, Turn().target + 1) - Turn().layout.begin()) + 1;
}
// Gives 0 while the cards don't take taps.
int GameCard::RightSlot() const { return isKp ? SlotOfTarget() : 0; }

void GameCard::ShowKp(int wrong) {
  wrongNum = wrong;
  isTips = false;
  tipstring = "tips";
  if (kpCount < std::ssize(turns)) Run(RunTurn());
}

void GameCard::ShowKp(int wrong, bool isIips, std::string tipstr) {
  // ShowKp waits a moment before it reads `isTips` and `tipstring`, so they can be set after the call.
  ShowKp(wrong);
  isTips = isIips;
  tipstring = std::move(tipstr);
  // Without turns there is no current one to point at, so the finger must not be requested.
  if (!turns.empty()) StartTask(CreateTips());
}

// Ignores taps on the cards until `task`, which speaks the question, accepts them again. Stops the task that
// was speaking before.
void GameCard::Run(Task task) {
  isKp = false;
  speaking.Stop();
  speaking = StartTask(std::move(task));
}

Task GameCard::RunTurn() {
  co_await Seconds{1};
  // The cards load in their own task and may arrive later than the first question.
  co_await Until{[this] { return kpDbs.size() == CardTurn::Cards; }};
  hasNums.clear();
  wrongConnt = clooseTag = 0;
  for (int i = 0; i < CardTurn::Cards; ++i) kpDbs[i]->Play(AnimationOf(Turn().layout[i], Comes), 1);
  MoveCards(true);
  // The last argument is true while more than five turns remain, counting this one. With ten
  // turns, it holds for `kpCount` 0 to 4.
  LevelSceneHelper::ShowSpeaker(Turn().target + 1, std::ssize(turns) - kpCount > CardTurn::Cards);
  if (kpCount > 0) HideTips();
  co_await Seconds{1};
  if (isTips || kpCount == 0) {
    // Taps count during the hint already. Such a tap stops this task, so the word isn't spoken
    // afterwards.
    isKp = true;
    co_await PlayBuiltIn(TipsPlayer, tipstring);
  }
  co_await SayWord();
  isKp = true;
  StartTask(CreateTips());
}

// Speaks the word that the child must find. Continues without it if its sound file can't be read.
Task GameCard::SayWord() {
  const std::string file =
      fmt::format("{}Audio/{}.mp3", LevelSceneHelper::GetGameCommonPath(), Turn().target + 1);
  Awaited<Result<std::shared_ptr<Clip>>> read;
  // Reads and decodes through `Work` while this task waits; a missing file ends in the warning
  // below.
  Work([file] { return Clip::Decode(ReadFile(file).ValueOr(""), file); }, read);
  const auto clip = co_await read;
  if (!clip) co_return LogWarning("{} cannot be read", file);
  // The hint can be the asked word itself. The child has just heard it then, so the game accepts taps while
  // the word is repeated.
  if (tipstring == std::to_string(Turn().target + 1))
    co_return LevelSceneHelper::PlayClip(TipsPlayer, *clip, {});
  if (LevelSceneHelper::toolbarScript) LevelSceneHelper::PlaySpeakerClip(audioPlayer, *clip, {});
  else audioPlayer->Play(*clip);
  // Holds back the caller, which accepts taps again after this, until the word has been spoken.
  co_await Seconds{(*clip)->Length()};
}

Task GameCard::SayAgain() {
  co_await PlayBuiltIn(audioPlayer, "wrong" + std::to_string(Chance::Int(1, 4)));
  co_await SayWord();
  isKp = true;
  // Shows the pointing finger now if an early tap has prevented it before.
  StartTask(CreateTips());
}

void GameCard::MoveCards(bool up) {
  MoveTo(root, up ? Raised : Lowered, {.time = 0.35f, .ease = Ease::Linear});
}

void GameCard::Update() {
  if (!isKp || !isClick || Time::Scale() == 0 || !Pointer::WentDownOnWorld()) return;
  const FlatShape* hit = Shapes::At(Pointer::World());
  auto card = std::ranges::find_if(kpDbs, [&](auto& each) { return hit && hit->object == each->object; });
  if (card == kpDbs.end()) return;
  const int slot = int(card - kpDbs.begin()) + 1;
  TipsPlayer->Stop();
  // A card that was already marked as wrong is ignored. The question goes on, since `isKp` and the
  // task haven't been touched yet.
  if (hasNums.contains(slot)) return;
  // Blocks further taps at once. After a right answer they stay blocked until the next turn.
  isKp = false;
  speaking.Stop();
  if (slot == SlotOfTarget()) ChooseRight(slot);
  else ChooseWrong(slot);
}

void GameCard::ChooseWrong(int slot) {
  ++wrongConnt;
  // With a `wrongNum` of 2, the first mistake repeats the question, but the second leaves the
  // cards blocked. With 0, the question is repeated after every mistake.
  if (wrongNum == 0 || wrongConnt < wrongNum) Run(SayAgain());
  hasNums.insert(slot);
  kpDbs[slot - 1]->Play(AnimationOf(Turn().layout[slot - 1], IsWrong), 1);
  // SetWrong expects the question's number, counted from 1.
  LevelSceneHelper::SetWrong(Turn().target, kpCount + 1);
  ActionChooseFalse.Raise(kpCount);
}

void GameCard::ChooseRight(int slot) {
  // Marks the turn as answered; without it, `OnAnimationComplete` would ignore the end of the
  // animation.
  clooseTag = slot;
  LevelSceneHelper::AnswerRightSpeaker();
  kpDbs[slot - 1]->Play(AnimationOf(Turn().target + 1, IsRight), 1);
  AudioHelper::PlayAudio(soundPlayer, "kapai");
  HideTips();
  // Raised before the animation ends, so it carries the old count: 0 for the first question, where
  // `ActionChooseTrue` later carries 1.
  ActionChooseTrueAfterClicking.Raise(kpCount);
}

void GameCard::OnAnimationComplete(const std::string& name) {
  // The cards also report animations that don't follow a right answer, such as their entrance.
  if (clooseTag == 0) return;
  // Fetched before `kpCount` goes up, because the checks below concern the turn that has just
  // ended.
  const CardTurn& turn = Turn();
  const std::string leaving = AnimationOf(turn.target + 1, Leaves);
  // For word 3, the end of animation 13 starts animation 12, and the end of 12 completes the turn.
  if (name == AnimationOf(turn.target + 1, IsRight)) kpDbs[clooseTag - 1]->Play(leaving, 1);
  if (name != leaving) return;
  clooseTag = 0;
  LevelSceneHelper::KpCount = ++kpCount;
  if (kpCount == turn.groupEnd || turn.hidesSpeaker) LevelSceneHelper::HideSpeaker();
  MoveCards(false);
  ActionChooseTrue.Raise(kpCount);
}

void GameCard::DownKp(bool isSkip) {
  if (turns.empty()) return;
  isKp = false;
  // Keeps an animation that is still running from advancing the question.
  clooseTag = 0;
  speaking.Stop();
  MoveCards(false);
  HideTips();
  // Reads `kpCount` a second later, so after a skip the listeners get the new number.
  After(1, [this] { ActionFalseDown.Raise(kpCount); }, this);
  // Jumps to the end of the current group. With two groups of five, question index 3 becomes 5 and
  // 5 becomes 10. If all turns are done, the end of the first group is used.
  if (isSkip)
    LevelSceneHelper::KpCount = kpCount = (kpCount < std::ssize(turns) ? Turn() : turns.front()).groupEnd;
}

DESCRIBE(GameCard, Order(-10), Field(wrongNum), Field(isClick), Field(ActionChooseTrue),
         Field(ActionChooseTrueAfterClicking), Field(ActionChooseFalse), Field(ActionFalseDown),
         Method(GetRandomNum), Method(ShowKp, void(int), void(int, bool, std::string)), Method(DownKp),
         Method(RightSlot), Function(LoadFile));

}  // namespace sprout
