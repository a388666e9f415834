#pragma once
// Which levels a learner has done. Every application keeps this in the same way: the records stand in a file
// of the learner from the moment a level ends, are merged with the back end's after a login, and are sent
// there one at a time. What the back end lacks stays on the device, also after a reset on another one. What
// differs is in the profile.
#include <deque>
#include <unordered_map>

#include "engine/core/Frame.h"
#include "progress/stores/LearnerList.h"
#include "progress/stores/ProgressApi.h"
#include "progress/stores/Unsent.h"

namespace sprout {

template <class Record, class Api = ProgressApi<Record>>
struct ProgressProfile {
  std::string_view fileName;
  std::vector<decltype(&Record::Game)> merged;  // of two values of a level the larger one stays
  const Api& api;
  bool keepsDuplicates = false;  // of a level; the first one counts in any case
  int done = 1;                  // `Game` of a level that was played to its end
  bool isEncrypted = false;
  std::string (*folder)() = nullptr;  // of the file, where that is not the sub-app's usual one
};

template <class Record, class Api = ProgressApi<Record>>
class ProgressStore : public Entity {
 public:
  using Callback = std::function<void(bool)>;
  using Part = decltype(&Record::Game);
  using Score = decltype(Record::Game);

  explicit ProgressStore(const ProgressProfile<Record, Api>& profile) : profile(profile) {
    records.unwritten = [self = Ref(this)] {
      if (self) self->TakeBack();
    };
    GetList();
  }

  const std::vector<Record>& GetList() {
    if (!isOpen) {
      records.Open(FilePath(), profile.isEncrypted);
      unsent.Open(profile.api.app, profile.fileName);
      FindPlaces();
      isOpen = true;
    }
    return *records;
  }
  void ResetList() {  // for the learner of now, whose file is read when it is asked for
    needUpdateCloudList.clear();
    isUpdateingCloud = isOpen = false;
  }
  void SetList(std::vector<Record> list) {
    records.Change() = std::move(list);
    unsent.Clear();
    FindPlaces();
  }
  void Forget(ResetBy device) {
    GetList();
    needUpdateCloudList.clear();
    if (device == ResetBy::ThisDevice) return SetList({});
    std::erase_if(records.Change(), [&](const Record& level) { return !unsent.Has(level.LevelId); });
    FindPlaces();
  }
  void SaveConfig() { records.Change(); }
  void AddNewProgress(Record level) {  // saved with the next change
    places.try_emplace(level.LevelId, records->size());
    records.ChangeUnsaved().push_back(std::move(level));
  }
  const Record* GetProgress(int levelId) const {
    auto found = places.find(levelId);
    return found == places.end() ? nullptr : &(*records)[found->second];
  }
  bool CompleteGame(int levelId) const {
    const Record* level = GetProgress(levelId);
    return level && level->Game == profile.done;
  }
  int FirstNotDone(int lastLevel) const {  // at most that one
    for (int level = 1; level < lastLevel; ++level)
      if (!CompleteGame(level)) return level;
    return lastLevel;
  }
  int GetTotalComplete() const {
    return static_cast<int>(std::ranges::count(*records, profile.done, &Record::Game));
  }

  void AddNeedUpdateCloud(int levelId) {
    if (std::ranges::count(needUpdateCloudList, levelId) == 0) needUpdateCloudList.push_back(levelId);
    unsent.Add(levelId);
  }
  bool HasUnsent() const { return !unsent.IsEmpty(); }
  bool IsSending() const { return isUpdateingCloud; }
  void UpdateCloudProgress(Callback callback = {}) {
    if (!isUpdateingCloud) UpdateCloud(std::move(callback));
  }
  // Sends the next level that waits, then all others. The callback hears of this one only.
  void UpdateCloud(Callback callback = {}) {
    const Record* level = TakeWaiting();
    isUpdateingCloud = level != nullptr;
    if (!level) return;
    // The back end would bring the level back after a crash, but not the coins that were given with it.
    FileUtil::AfterSaving(
        [self = Ref(this), level = *level, learner = LearnerOf(profile.api.app).id, callback] {
          if (self && learner == LearnerOf(self->profile.api.app).id) self->Upload(level, callback);
          else if (callback) callback(false);
        });
  }

  // Neither side loses anything: larger values win, and what the back end lacks is sent there.
  void CompareCloudProgress(std::vector<Record> cloud) {
    Merge(std::move(cloud));
    UpdateCloudProgress();
  }

 protected:
  // Values of a level never fall. True when there is something new, which is saved then.
  bool Raise(int levelId, std::initializer_list<std::pair<Part, Score>> values) {
    bool isNew = !GetProgress(levelId);
    Record& level = RecordOf(levelId);
    for (auto& [part, value] : values) isNew |= RaiseTo(level.*part, value);
    if (isNew) records.Change();
    return isNew;
  }
  Record& RecordOf(int levelId) {  // a new one if there is none; whoever changes it saves it
    if (!GetProgress(levelId)) {
      Record level;
      level.LevelId = levelId;
      AddNewProgress(level);
    }
    return records.ChangeUnsaved()[places[levelId]];
  }
  template <class T>
  static bool RaiseTo(T& value, T other) {
    if (value >= other) return false;
    value = other;
    return true;
  }
  // For values with a rule of their own, before the others are merged. True when the level has changed.
  virtual bool MergeOthers(Record& /*level*/, const Record& /*cloud*/) { return false; }
  void Merge(std::vector<Record> cloud) {
    if (records->empty()) {
      records.Change() = std::move(cloud);
      return FindPlaces();
    }
    std::unordered_map<int, const Record*> known;
    for (const Record& level : cloud) known.try_emplace(level.LevelId, &level);
    bool isChanged = false;
    for (Record& level : records.ChangeUnsaved()) {
      auto found = known.find(level.LevelId);
      bool isBehind = found == known.end() || unsent.Has(level.LevelId);
      if (found != known.end()) isChanged |= MergeOthers(level, *found->second);
      for (Part part : profile.merged)
        if (found != known.end()) {
          isBehind |= found->second->*part < level.*part;
          isChanged |= RaiseTo(level.*part, found->second->*part);
        }
      if (isBehind) AddNeedUpdateCloud(level.LevelId);
    }
    for (Record& level : cloud)
      if (!GetProgress(level.LevelId)) {
        AddNewProgress(std::move(level));
        isChanged = true;
      }
    if (isChanged) records.Change();
  }
  // A level that has changed since then waits once more.
  void MarkSent(int levelId) {
    if (std::ranges::count(needUpdateCloudList, levelId) == 0) unsent.Remove(levelId);
  }
  // The next level that waits for its upload; none when there is no such level any more.
  const Record* TakeWaiting() {
    const Record* level = nullptr;
    while (!level && !needUpdateCloudList.empty()) {
      level = GetProgress(needUpdateCloudList.front());
      needUpdateCloudList.pop_front();
    }
    return level;
  }

  const ProgressProfile<Record, Api>& profile;
  LearnerList<Record> records;
  Unsent unsent;
  std::deque<int> needUpdateCloudList;  // of the unsent levels, those that this round sends
  bool isUpdateingCloud = false;

 private:
  void Upload(const Record& level, Callback callback) {
    profile.api.UpdateProgress(
        level, [self = Ref(this), levelId = level.LevelId, learner = LearnerOf(profile.api.app).id,
                callback = std::move(callback)](const ApiModelInfo<Record>& saved) {
          if (self && saved && learner == LearnerOf(self->profile.api.app).id) self->MarkSent(levelId);
          if (self && saved) self->UpdateCloud();
          else if (self) self->isUpdateingCloud = false;  // it is sent again once the lists are compared
          if (callback) callback(bool(saved));
        });
  }
  // Nothing looks learned that would be gone after the next start. It comes back once there is room for it.
  void TakeBack() {
    std::vector<Record> levels = *records;
    isOpen = false;
    GetList();
    Restore(std::move(levels), records.Path());
  }
  void Restore(std::vector<Record> levels, std::string path) {
    constexpr double Pause = 5;  // seconds
    const auto tryAgain = [self = Ref(this), levels = std::move(levels), path = std::move(path)] {
      if (!self || self->records.Path() != path) return;  // another learner
      if (FileUtil::IsDiskFull()) self->Restore(levels, path);
      else self->Merge(levels);
    };
    After(Pause, tryAgain, nullptr, TimeKind::Real);
  }
  std::string FilePath() const {
    const std::string learner = LearnerOf(profile.api.app).id;
    if (!profile.folder) return LearnerFile(profile.api.app, profile.fileName, learner);
    return fmt::format("{}{}_{}.txt", profile.folder(), profile.fileName, learner);
  }
  void FindPlaces() {  // of several records of one level the first counts
    std::vector<Record>& list = records.ChangeUnsaved();
    places.clear();
    if (profile.keepsDuplicates) {
      for (size_t i = 0; i < list.size(); ++i) places.try_emplace(list[i].LevelId, i);
      return;
    }
    std::erase_if(
        list, [&](const Record& level) { return !places.try_emplace(level.LevelId, places.size()).second; });
  }
  std::unordered_map<int, size_t> places;  // by level
  bool isOpen = false;
};

}  // namespace sprout
