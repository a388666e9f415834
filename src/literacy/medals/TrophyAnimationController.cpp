/*
 * Works out from the number of learned levels which medal is due, shows it with a sound, and
 * records it. ContinueLogin is the way in: it silently marks medals for older progress, then
 * awards either the medal for returning or, through LearnWord, one for levels. Both paths end in
 * Award, which plays the sound, lets ShowAnimation show and save the medal, and destroys the
 * object when the sound is over. Medals read from the server and medals earned here pass through
 * the same SetCache, so the marks in the preferences decide what still counts as new.
 */
#include "literacy/medals/TrophyAnimationController.h"

#include "accounts/Membership.h"
#include "engine/core/World.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "net/ApiClient.h"
#include "platform/AppConst.h"
#include "progress/stores/StudyProgressService.h"
#include "ui/pictures/LoadTexture.h"

namespace sprout {
namespace {

// how many levels the child must learn for each of the medals 1 to 10
constexpr int LevelsNeeded[] = {2, 5, 10, 20, 50, 100, 200, 300, 400, 600};

// Returns nothing if the request failed, if "data" isn't a list, or if the server sent an error
// code. An empty list is a valid result: a model without medals.
std::optional<TrophyManager::TrophyModel> ReadMedals(const ApiReply& reply) {
  using namespace JsonDataConverter;
  const Value::List* rows = reply.ok ? reply.Json()["data"].AsList() : nullptr;
  if (!rows) return {};
  TrophyManager::TrophyModel model{.err_code = GetInt(reply.Json(), "err_code")};
  if (model.err_code != 0) return {};
  for (const Value& row : *rows)
    model.data.push_back({GetString(row, "user_id"), GetInt(row, "medal_id"), GetInt(row, "status")});
  return model;
}

}  // namespace

// ---- Finding out which medals are earned ----

int TrophyAnimationController::GetId(int count) {
  // The number of thresholds that `count` has reached is also the medal's number, since medals
  // start at 1. With 4 levels, the first larger threshold is 5 at index 1, so the result is 1;
  // with exactly 5 levels it is 2. From 600 on it stays 10.
  return static_cast<int>(std::ranges::upper_bound(LevelsNeeded, count) - LevelsNeeded);
}

// The mark is saved without waiting for the server, so a failed report doesn't take the medal away
// on this device.
void TrophyAnimationController::SetCache(int id) {
  TrophyManager::Set(TrophyManager::cacheName + std::to_string(id));
  PostTrophyInfo(id);
}

// Marks each medal up to the highest one earned, so 12 learned levels give medals 1 to 3. The
// signal is what keeps ContinueLogin from doing this again. Medals that are already marked are
// skipped, which also avoids reporting them twice.
void TrophyAnimationController::GetLocalData() {
  const int highest = GetId(StudyProgressService::getInstance().GetListNoExamCount());
  TrophyManager::Set(TrophyManager::signal);
  for (int id = 1; id <= highest; ++id)
    if (!GetCache(id)) SetCache(id);
}

// Only adds medals: a record with another status leaves the local mark as it is. Since SetCache
// also reports, each earned medal is sent back to the server.
void TrophyAnimationController::SyncLocalCache(const TrophyManager::TrophyModel& model) {
  for (const auto& medal : model.data)
    if (medal.HaveGotTrophy()) SetCache(medal.Id());
}

void TrophyAnimationController::TrophyGetServerCache::IRequestServer() {
  if (GetFirstSync()) return;
  const int learner = Membership.UserId();
  NetworkService().CallAPI(
      fmt::format("{}{}{}", AppConst::ApiHost.Text(), TrophyManager::api_getInfo, learner),
      [learner](ApiReply reply) {
        // The user may have changed while the request was running. Without this check, one
        // learner's medals would be marked for another.
        if (learner != Membership.UserId()) return;
        if (auto model = ReadMedals(reply)) SetTrophyCache(*model);
        else LogInfo("IRequestServer json解析异常");
      });
}

void TrophyAnimationController::TrophyGetServerCache::SetTrophyCache(
    const TrophyManager::TrophyModel& model) {
  SyncLocalCache(model);
  // Set only after a reply could be read, so a failed request is tried again at the next call.
  TrophyManager::Set(TrophyManager::firstSync);
}

// ---- Awarding a medal to the child ----

void TrophyAnimationController::ContinueLogin(int count, Action nextDayCallback) {
  // Must come before LearnWord. Otherwise a child with older progress would be shown an award for
  // levels learned long ago.
  if (!CheckUpdateOrOldUser()) GetLocalData();
  // If the child has earned the medal for coming back on another day, only this medal is awarded now. A medal
  // for learned levels waits until the home screen opens again.
  if (Membership.IsLoginMedal() && !GetCache(TrophyManager::LoginMedal))
    return Award(TrophyManager::LoginMedal, Login, std::move(nextDayCallback));
  LearnWord(count);
  if (nextDayCallback) nextDayCallback();
}

void TrophyAnimationController::LearnWord(int count) {
  const int id = GetId(count);
  // Without a new medal there is nothing to show, so the object goes away at once instead of after
  // a sound.
  if (id == 0 || GetCache(id)) return Destroy(object);
  // The first two sounds need an exact match of 2 or 5 levels. A child who gets medal 1 with 3
  // levels hears the general sound.
  const Level sound = count == LevelsNeeded[0]   ? SecondLevel
                      : count == LevelsNeeded[1] ? FifthLevel
                                                 : AnotherLevel;
  Award(id, sound, id <= 2 ? callback : Action());
}

void TrophyAnimationController::Award(int id, Level sound, Action then) {
  const Asset<Clip> clip = object->Get<TrophyAudioCache>()->clips.at(sound);
  PlayOneShot(clip);
  ShowAnimation(true, id);
  // The closure owns `then`, so it can still be called after the object was given to Destroy.
  auto end = [this, then = std::move(then)] {
    animator->Motion()->GoTo("1", 0);
    ShowAnimation(false);
    Destroy(object);
    if (then) then();
  };
  // If the clip is missing, the delay is 0, so the award still ends and `then` still runs.
  After(clip ? clip->Length() : 0, end, this);
}

void TrophyAnimationController::ShowAnimation(bool value, int id) {
  logoCanvas->Parent()->SetActive(value);
  if (!value) return;
  auto play = [this, id] {
    animator->Play("idle");
    if (id > 0) ShowPictures(id);
  };
  After(0.02, play, this);
  // Saved right away rather than in the delayed part, so the medal counts as earned even if the
  // award is cut short.
  if (id > 0) SetCache(id);
}

// Medal numbers start at 1 and the lists at 0. The medal for returning has number 11, so each list
// needs 11 pictures; `at` throws if one is missing.
void TrophyAnimationController::ShowPictures(int id) {
  const auto& pictures = *object->Get<TrophyImageReplace>();
  Object* figure = animator->Motion()->object;
  LoadTexture::BindMeshRenderer2(figure->Child("hz1"), pictures.hand.at(id - 1));
  LoadTexture::BindMeshRenderer2(figure->Child("hz2"), pictures.middle.at(id - 1));
  LoadTexture::BindMeshRenderer2(figure->Child("hz3"), pictures.bottom.at(id - 1));
}

DESCRIBE(TrophyAudioCache, Field(clips), Field(isGetClips));
DESCRIBE(TrophyImageReplace, Field(hand), Field(middle), Field(bottom));
DESCRIBE(TrophyAnimationController, Field(logoCanvas), Field(animator));

}  // namespace sprout
