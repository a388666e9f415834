/*
 * Holds helpers that the game's parts call: placement for the screen's width, angles, the closing
 * sound, and the list of missed words. GameOver reaches through the other managers to stop and
 * hide what they show, marks the tutorial as done, and then hands over to the result screen.
 */
#include "english/word_shooting/game/GlobeManager.h"

#include <numbers>

#include "engine/draw/Camera.h"
#include "english/word_shooting/game/BossMove.h"
#include "english/word_shooting/game/CourseAction.h"
#include "english/word_shooting/game/EnergyManager.h"
#include "english/word_shooting/game/GameSetTexture.h"
#include "english/word_shooting/game/LifeManager.h"
#include "english/word_shooting/game/MonsterManager.h"
#include "english/word_shooting/game/SeasonRandomer.h"

namespace sprout {
namespace ZazariZuvi {

void Shift(Object* object, float x) { object->SetPosition(object->Position() + Vec3{x, 0, 0}); }

// Half of the view is 3.6 times the aspect ratio: 4.8 at 4:3, which gives 0, and 6.4 at 16:9,
// which gives 1.6. Narrower screens give a negative value.
float GlobeManager::offset() { return Ref(Camera::Main())->Aspect() * 3.6f - 4.8f; }

float GlobeManager::CalculateAngle(float x, float y) {
  // The sign of y is lost here, so (1, 1) and (1, -1) both give 45. For (-1, 1), 135 becomes -45.
  const float degrees = std::abs(std::atan2(y, x)) * 180 / std::numbers::pi_v<float>;
  return degrees > 90 ? degrees - 180 : degrees;
}

Task GlobeManager::PlayOverMusic(std::string path) const {
  const Ref music = BackgroundMusicManager::_instance->player;
  music->volume = 0.4f;
  PlayAudio(Load<Clip>(path));
  co_await Seconds{LengthOf(player->clip.get())};
  music->volume = 1;
}

void GlobeManager::GameOver() {
  // A second call must do nothing, or the closing sound and the fade would start again.
  if (std::exchange(isOver, true)) return;
  MonsterManager& line = *MonsterManager::_instance;
  line.StopAll();
  for (Object* monster : line.monsters) monster->SetActive(false);
  LifeManager::ProxyFace->object->SetActive(false);
  EnergyManager::ProxyFace->object->SetActive(false);
  line.boss->Get<BossMove>()->StopMove();
  line.boss->SetActive(false);
  CourseAction::IsDone.Set(1);
  GameSetTexture::_instance->SetUpGameOverSprite(SeasonRandomer::_instance->current_sprite->Name());
}

void TextureManager::Recovery(int index) {
  LogInfo("已回收: {}", index);
  _index.push_back(index);
}

int TextureManager::PushRecoveryItem() {
  // On an empty list this throws before anything is erased, so check IsEmpty first.
  const int first = PeekRecoveryItem();
  _index.erase(_index.begin());
  return first;
}

}  // namespace ZazariZuvi

DESCRIBE(ZazariZuvi::GlobeManager, Field(player), Function(CalculateAngle));
DESCRIBE(ZazariZuvi::ClipManager, Field(clips), Field(other_clip), Method(GetCurrent), Method(Miss),
         Method(MoveNext));
DESCRIBE(ZazariZuvi::TextureManager, Field(sprites), Field(hint), Field(curent), Method(isLast),
         Method(Recovery), Method(IsEmpty), Method(RecoveryLength), Method(PeekRecoveryItem),
         Method(PushRecoveryItem));

}  // namespace sprout
