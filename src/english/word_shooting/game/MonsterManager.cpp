/*
 * Leads the game from the introduction through the line of monsters and the boss to the victory
 * screen. Start completes the line and deals the words; after that, each hit arrives in Dead,
 * which counts down GlobeManager::enemies_count and starts the next stage when a limit is reached.
 * The stages are tasks that wait for sounds and animations. The tapped monster is known by its
 * name in recept_str, so the names in the line must differ, and the name stays set until Dead has
 * removed the monster.
 */
#include "english/word_shooting/game/MonsterManager.h"

#include <numeric>

#include "engine/draw/Camera.h"
#include "english/progress/EnglishStudyProgressService.h"
#include "english/word_shooting/game/BossMove.h"
#include "english/word_shooting/game/CourseAction.h"
#include "english/word_shooting/game/EnergyManager.h"
#include "english/word_shooting/game/GameSetTexture.h"
#include "english/word_shooting/game/LifeManager.h"
#include "english/word_shooting/game/MonsterMove.h"
#include "english/word_shooting/game/RoleManager.h"
#include "english/word_shooting/game/SeasonRandomer.h"
#include "english/word_shooting/list/EnglishZazariZuviSceneHelper.h"
#include "progress/rewards/GoldBehaviour.h"
#include "ui/EnterClipManager.h"

namespace sprout {
namespace ZazariZuvi {

std::vector<int> DealWords(int words, int count) {
  // The deck has at least one card, because an empty one would keep the loop below from ever
  // ending.
  std::vector<int> dealt, deck(std::max(words, 1));
  std::iota(deck.begin(), deck.end(), 0);
  // Adds whole shuffled decks until there are enough. With 4 words and a count of 10, three decks
  // give 12 indices, and the last 2 are cut off. A word can still come twice in a row where two
  // decks meet.
  while (std::ssize(dealt) < count) {
    Chance::Shuffle(deck);
    dealt.insert(dealt.end(), deck.begin(), deck.end());
  }
  dealt.resize(count);
  return dealt;
}

// At 16:9 the right edge is at 6.4, so x is 7.82.
Vec2 MonsterManager::postion() { return {Ref(Camera::Main())->Aspect() * 3.6f + 1.42f, -2.55f}; }

void MonsterManager::Start() {
  FillLine();
  RandomWordBringer();
  StartTask(Introduce());
}

// Adds copies of two random monsters, because the scene contains only eight but the game needs ten.
void MonsterManager::FillLine() {
  const auto drawn = GetRandomT(monsters, 2);
  for (int i = 0; i < 2; ++i) {
    Object* copy = Clone(drawn.at(i), drawn[i]->Parent());
    // The drawn monster may be the one with the tutorial. A copy must not bring a second tutorial
    // into the scene.
    if (auto* tutorial = copy->Get<CourseAction>()) Destroy(tutorial);
    // This x is provisional: MonsterMove::TakePlace soon sets it anew from the monster's index in
    // the line. The height and depth stay.
    copy->SetPosition({postion().x * float(8 + i) * spacing, monsters[i]->Position().y,
                       monsters[i == 0 ? 2 : 0]->Position().z});
    copy->Get<MonsterMove>()->anim->order = i == 0 ? 2 : 0;
    monsters.emplace_back(copy);
  }
}

void MonsterManager::RandomWordBringer() {
  const auto& pictures = TextureManager::_instance->sprites;
  const std::vector<int> words = DealWords(int(pictures.size()), int(monsters.size()));
  for (size_t i = 0; i < monsters.size(); ++i) {
    auto* monster = monsters[i]->Get<MonsterMove>();
    monster->clipId = words[i];
    monster->word->picture = pictures.at(words[i]);
  }
}

Task MonsterManager::Introduce() {
  // MonsterMove::TakePlace runs after 0.02 seconds and sets start_move. StopAll has to come later,
  // or the monsters would walk during the introduction.
  co_await Seconds{0.04};
  // Waits for one more frame, because the monsters are placed late if the first frame takes very long.
  co_await NextFrame{};
  StopAll();
  const Asset<Clip> voice = EnterClipManager::ProxyFace()->clips.at(0);
  GlobeManager::_instance->PlayAudio(voice);
  co_await Seconds{LengthOf(voice.get())};
  MoveAll();
}

void MonsterManager::StopAll() {
  for (Object* monster : monsters) monster->Get<MonsterMove>()->StopMove();
}

// Lets the monsters walk on, except the one at which the hero is shooting. That one must stand still, because
// the fireball flies to its position.
void MonsterManager::MoveAll() {
  for (Object* monster : monsters)
    if (monster->Name() != recept_str) monster->Get<MonsterMove>()->ReMove();
}

Object* MonsterManager::Accept() const {
  // In the boss level recept_str plays no part, and each hit goes to the boss.
  if (isBossLevel) return boss;
  const auto found = std::ranges::find(monsters, recept_str, [](Object* monster) { return monster->Name(); });
  return found == monsters.end() ? nullptr : found->get();
}

void MonsterManager::Sort(Object* target) {
  // Erasing before appending keeps the monster from being listed twice. The last element must be
  // the one that came back last, because MonsterMove::IsAlive measures its distance from it.
  Recovery(target);
  monsters.emplace_back(target);
}

void MonsterManager::Recovery(Object* target) { std::erase(monsters, Ref(target)); }

void MonsterManager::Dead() {
  Object* target = Accept();
  if (!target) return;
  boom_effect->object->SetPosition(target->Position());
  boom_effect->order = target->GetBelow<Armature>(true)->order + 1;
  boom_effect->Play("1");
  // The counter runs on through both stages: it is -10 when the last monster falls, which calls
  // the boss, and -20 after the boss's tenth hit.
  const int count = --GlobeManager::enemies_count;
  if (isBossLevel) {
    if (count == -MonsterCount - BossHits) StartTask(DefeatBoss());
    return;
  }
  // The tutorial had stopped the whole line, so it has to be set going again here. recept_str
  // still holds the target's name, so MoveAll leaves the target standing.
  if (target->Get<CourseAction>()) {
    MoveAll();
    is_course = true;
  }
  // A hit on any monster ends the tutorial for this game, but is_course is set just for the
  // monster that carries it.
  for (auto* tutorial : FindAll<CourseAction>()) Destroy(tutorial);
  Recovery(target);
  target->SetActive(false);
  recept_str.clear();
  if (count == -MonsterCount) StartTask(CallBoss());
}

Task MonsterManager::Speak(int clipId) {
  GlobeManager::_instance->PlayAudio(ClipManager::Interface->GetBoom());
  // Taps are ignored until the word has been spoken, so that another shot can't cut it off.
  isBan = true;
  EnergyManager::ProxyFace->Charge();
  co_await Seconds{0.3};
  const Asset<Clip> word = ClipManager::Interface->GetClip(clipId);
  GlobeManager::_instance->PlayAudio(word);
  co_await Seconds{LengthOf(word.get())};
  isBan = false;
  // The exchange returns false once, so this extra sound follows the first word alone.
  if (!std::exchange(isFirstMonster, true))
    GlobeManager::_instance->PlayAudio(Load<Clip>("Audios/Write/common"));
}

Task MonsterManager::CallBoss() {
  LogInfo("boss coming");
  // Waits for the length of the clip that the player holds now, plus 1.4 seconds.
  co_await Seconds{LengthOf(GlobeManager::_instance->player->clip.get()) + 0.9 + 0.5};
  LifeManager::ProxyFace->FullLife();
  // From here on, Accept returns the boss and Dead counts hits on it instead of removing a
  // monster.
  isBossLevel = true;
  EnergyManager::ProxyFace->ShowBoss();
}

Task MonsterManager::DefeatBoss() {
  auto* beaten = boss->Get<BossMove>();
  beaten->StopMove();
  co_await Played(beaten->anim, "3");
  EnergyManager::ProxyFace->anim->Play("12");
  co_await RoleManager::_instance->win();
  co_await Seconds{1};
  LifeManager::ProxyFace->object->SetActive(false);
  co_await GameSet();
}

// Saves the coins for the game together with the level's progress. Returns the piggy bank that shows them; it
// stays hidden until the music has ended.
static GoldBehaviour* BookGold(int levelId) {
  // Null tells GameSet that there are no coins to show for this level.
  if (!GoldService::getInstance().CanRewardGold(AddGoldType::Spell, levelId)) return nullptr;
  auto* gold = Create("Prefabs/Gold/CanvasGold")->Get<GoldBehaviour>();
  gold->AddType = AddGoldType::Spell;
  gold->LevelId = levelId;
  gold->CanRewardGold = gold->AutoHideGold = gold->ShowMask = true;
  gold->Book();
  gold->object->SetActive(false);
  return gold;
}

Task MonsterManager::GameSet() {
  const int levelId = EnglishZazariZuviSceneHelper::LevelId;
  LogInfo("game set");
  // Progress and coins are saved before the first wait, so they don't depend on the music being
  // played to its end.
  EnglishStudyProgressService::getInstance().UpdateProgressForLevel(levelId, EnglishStudyType::Spell, 1);
  GameSetTexture::_instance->SetUpSprite(SeasonRandomer::_instance->current_sprite->Name());
  if (is_course) CourseAction::IsDone.Set(1);
  const Ref<GoldBehaviour> gold = BookGold(levelId);
  co_await GlobeManager::_instance->PlayOverMusic("Audios/EnglishNaturaTalk/game_win");
  if (!gold) co_return;
  gold->object->SetActive(true);
  gold->ShowGoldPig();
}

}  // namespace ZazariZuvi

DESCRIBE(ZazariZuvi::MonsterManager, Field(monsters), Field(boss), Field(boom_effect), Field(spacing),
         Field(isBan), Field(isBossLevel));

}  // namespace sprout
