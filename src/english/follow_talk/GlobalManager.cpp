/*
 * Keeps the state of the speaking exercise and moves it from sentence to sentence. Awake loads the
 * sentences and asks for today's counts, and Start hands over to ClipManager or passes over a
 * lesson without sentences. After a sentence, FinishSentence goes on through Next or ends the
 * game. The counts in use_chance are merged when the request is answered and are sent back at the
 * end.
 */
#include "english/follow_talk/GlobalManager.h"

#include "accounts/Membership.h"
#include "english/follow_talk/Presentation.h"
#include "english/follow_talk/ToolBar.h"
#include "english/lessons/EnglishLessons.h"
#include "english/speech/AttemptCounts.h"

namespace sprout {
namespace FollowTalk {

static void MarkSentence(bool isDone) {
  // Lessons with fewer than three or more than five sentences have no progress bar.
  if (ToolBarProcessManager::_instance) ToolBarProcessManager::_instance->Next(isDone);
}

void GlobalManager::Awake() {
  ScenePart::Awake();
  if (LevelSceneHelper::LevelId != 0) id = LevelSceneHelper::LevelId;
  const std::string file = EnglishLevelResService::getInstance().GetReadFilePath(id, "FileConfig.json");
  entry = EntryOf<Config::Root>(id == 1 ? BuiltInText(path) : FileUtil::LoadFile(file), id);
  // The counters must exist before the request starts, because its callback fills them in place
  // and never adds any.
  use_chance.resize(Sentences().size());
  FetchCounts();
}

void GlobalManager::Start() {
  if (Sentences().empty())
    return (void)StartTask(PassOverDamaged(EnglishLevelResType::Read, [this] { GameSetToScene(); }));
  ClipManager::_instance->Begin();
}

std::vector<std::string> GlobalManager::Column(std::string Config::InfoChild::* field) const {
  std::vector<std::string> column;
  for (const Config::InfoChild& sentence : Sentences()) column.push_back(sentence.*field);
  return column;
}

std::string GlobalManager::PathOf(std::string_view folder) const {
  return EnglishLevelResService::getInstance().GetItemPath(id).append(folder);
}

void GlobalManager::FinishSentence(bool isDone) {
  if (isOver) return;
  // Wrong answers and speech count for one sentence alone, so both start afresh for the next one.
  error = 0;
  hasSpoken = false;
  // With three sentences, steps 0 and 1 lead to Next, and step 2 ends the game.
  if (step + 1 < std::ssize(Sentences())) return (void)StartTask(Next(isDone));
  LogInfo("下一个场景");
  MarkSentence(isDone);
  GameSetToScene();
}

Task GlobalManager::Next(bool isDone) {
  PanelManager::_instance->MoveLeft({});
  co_await Seconds{2};
  MarkSentence(isDone);
  ClipManager::_instance->Next();
}

void GlobalManager::GameSetToScene() {
  if (std::exchange(isOver, true)) return;
  stop = true;
  UpdateToServer();
  LogInfo("game set");
  LevelSceneHelper::LoadGameScene();
}

// Loads how often each sentence of this lesson was scored today. The counts are matched to the sentences by
// their order.
void GlobalManager::FetchCounts() {
  // The callback holds a share of the cache, which therefore outlives this function until the
  // reply has been handled.
  const auto cache = std::make_shared<DataCreator>(DataPath::_directory);
  const auto fetched = [this, cache](bool ok, std::string msg, std::string,
                                     std::vector<EvaluationCountList> rows) {
    if (!ok) return LogInfo("msg: {}", msg);
    cache->InitNameList(std::move(rows));
    auto counter = use_chance.begin();
    // Rows of other lessons are skipped, and the n-th matching row goes to the n-th sentence;
    // surplus rows are dropped. The larger count wins, so tries made while the request was running
    // aren't lost: 2 here and 1 in the row stay 2.
    for (const EvaluationCountList& row : cache->BindData())
      if (row.scene_id == id && counter != use_chance.end()) {
        *counter = std::max(*counter, row.umbern);
        ++counter;
      }
  };
  DataGetter(cache->UserId, fetched, this);
}

void GlobalManager::UpdateToServer(Action sender) const {
  DataUpload::ISync(EnglishMembership.UserId(), id, use_chance, [sender](bool ok, const std::string& text) {
    if (ok) LogInfo("--------同步次数成功-----");
    else LogInfo("--------同步次数失败-----{}", text);
    if (sender) sender();
  });
}

}  // namespace FollowTalk

DESCRIBE(FollowTalk::Config::InfoChild, Field(page_texture), Field(text), Field(clip));
DESCRIBE(FollowTalk::Config::InfoBase, Field(id), Field(level_info));
DESCRIBE(FollowTalk::Config::Root, Field(scene_info));
DESCRIBE(FollowTalk::Config::MyAttribute, Field(id), Field(infos));
DESCRIBE(FollowTalk::Config::ConfigBuilder, Field(attributes), Field(previewText), Method(CreateJson));
DESCRIBE(FollowTalk::GlobalManager, Order(-10), Field(id), Field(path), Field(stop), Field(record),
         Field(step), Field(error), Field(isOver), Field(use_chance), Method(GetText), Method(Sentence));

}  // namespace sprout
