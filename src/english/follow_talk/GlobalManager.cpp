#include "english/follow_talk/GlobalManager.h"

#include "accounts/Membership.h"
#include "english/follow_talk/Presentation.h"
#include "english/lessons/EnglishLessons.h"
#include "english/speech/AttemptCounts.h"
#include "platform/AppConst.h"
#include "platform/PathHelper.h"

namespace sprout {
namespace FollowTalk {

void GlobalManager::Awake() {
  ScenePart::Awake();
  if (LevelSceneHelper::LevelId != 0) id = LevelSceneHelper::LevelId;
  const std::string file = EnglishLevelResService::getInstance().GetReadFilePath(id, "FileConfig.json");
  entry = EntryOf<Config::Root>(id == 1 ? BuiltInText(path) : FileUtil::LoadFile(file), id);
  use_chance.resize(Sentences().size());
  FetchCounts();
}

void GlobalManager::Start() {
  if (Sentences().empty())
    return (void)StartTask(PassOverDamaged(EnglishLevelResType::Read, [this] { GameSetToScene(); }));
  ToolBarProcessManager::_instance->Show(static_cast<int>(Sentences().size()));
  ClipManager::_instance->LoadClips();
  ClipManager::_instance->Present();
}

std::string GlobalManager::AddressOf(std::string_view folder, const std::string& file) const {
  return PathHelper::AddFileProtocol(
      fmt::format("{}{}{}", EnglishLevelResService::getInstance().GetItemPath(id), folder, file));
}

void GlobalManager::FinishSentence() {
  if (isOver) return;
  error = 0;
  if (step + 1 < std::ssize(Sentences())) return (void)StartTask(Next());
  LogInfo("下一个场景");
  ToolBarProcessManager::_instance->Next();
  GameSetToScene();
}

Task GlobalManager::Next() {
  PanelManager::_instance->MoveLeft({});
  co_await Seconds{2};
  ++step;
  ToolBarProcessManager::_instance->Next();
  ClipManager::_instance->Present();
}

void GlobalManager::GameSetToScene() {
  if (std::exchange(isOver, true)) return;
  stop = true;
  UpdateToServer();
  LogInfo("game set");
  LevelSceneHelper::LoadGameScene();
}

// The rows of a lesson count in their order, whatever their numbers.
void GlobalManager::FetchCounts() {
  const std::string url = fmt::format("{}?user_id={}", EnglishAppConst::ApiHost + "v1/game/api-count",
                                      EnglishMembership.UserId());
  const auto cache = std::make_shared<DataCreator>("FollowTalk/");
  FetchList<EvaluationCountList>(EnglishNetworkService(), url, [self = Ref(this), cache](auto counts) {
    if (!counts) return LogInfo("msg: {}", counts.ErrMsg);
    if (!self) return;
    cache->InitNameList(std::move(counts.Data));
    auto counter = self->use_chance.begin();
    for (const EvaluationCountList& row : cache->BindData())
      if (row.scene_id == self->id && counter != self->use_chance.end()) {
        *counter = std::max(*counter, row.umbern);
        ++counter;
      }
  });
}

void GlobalManager::UpdateToServer() const {
  ApiForm form{{"user_id", std::to_string(EnglishMembership.UserId())}, {"scene_id", std::to_string(id)}};
  for (const int count : use_chance) form.fields.emplace_back("data[]", std::to_string(count));
  EnglishNetworkService().PostAPI(EnglishAppConst::ApiHost + "v1/game/sync-api-count", std::move(form),
                                  [](const ApiReply& reply) {
                                    if (const Envelope saved = OpenReply(reply))
                                      LogInfo("--------同步次数成功-----");
                                    else LogInfo("--------同步次数失败-----{}", saved.ErrMsg);
                                  });
}

}  // namespace FollowTalk

DESCRIBE(FollowTalk::Config::InfoChild, Field(page_texture), Field(text), Field(clip));
DESCRIBE(FollowTalk::Config::InfoBase, Field(id), Field(level_info));
DESCRIBE(FollowTalk::Config::Root, Field(scene_info));
DESCRIBE(FollowTalk::GlobalManager, Order(-10), Field(id), Field(path), Field(stop), Field(record),
         Field(step), Field(error), Field(isOver), Field(use_chance), Method(GetText));

}  // namespace sprout
