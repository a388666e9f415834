#pragma once
// Stores which levels a learner has completed; all sub-apps use it. Each level is written to the learner's
// file as soon as it ends, merged with the back end's progress after a login, and uploaded, one level at a
// time. Levels that were not uploaded yet stay on the device, even if the course was reset on another one.
// `ProgressProfile` holds the differences between the sub-apps.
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
  std::vector<decltype(&Record::Game)> merged;  // when merging, the larger value of these fields wins
  const Api& api;
  bool keepsDuplicates = false;  // keeps several records of one level; only the first one counts
  int done = 1;                  // value of `Game` for a completed level
  bool isEncrypted = false;
  std::string (*folder)() = nullptr;  // folder of the file, if not the sub-app's usual one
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
  void ResetList() {  // call it after another learner has logged in; the next access reads their file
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
  void AddNewProgress(Record level) {  // adds a level, which is written to the file with the next change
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
  int FirstNotDone(int lastLevel) const {  // returns lastLevel if all levels before it are done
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
  // Uploads all waiting levels, one after another. The callback gets the result of the first one only.
  void UpdateCloud(Callback callback = {}) {
    const Record* level = TakeWaiting();
    isUpdateingCloud = level != nullptr;
    if (!level) return;
    // Uploads only after the progress and its coins are saved: after a crash the back end would restore the
    // level, but not the coins.
    FileUtil::AfterSaving(
        [self = Ref(this), level = *level, learner = LearnerOf(profile.api.app).id, callback] {
          if (self && learner == LearnerOf(self->profile.api.app).id) self->Upload(level, callback);
          else if (callback) callback(false);
        });
  }

  // Merges the back end's levels with the device's and uploads what the back end lacks. The larger value
  // wins, so nothing is lost.
  void CompareCloudProgress(std::vector<Record> cloud) {
    Merge(std::move(cloud));
    UpdateCloudProgress();
  }

 protected:
  // Raises values of a level; they never get smaller. Saves and returns true if anything has changed.
  bool Raise(int levelId, std::initializer_list<std::pair<Part, Score>> values) {
    bool isNew = !GetProgress(levelId);
    Record& level = RecordOf(levelId);
    for (auto& [part, value] : values) isNew |= RaiseTo(level.*part, value);
    if (isNew) records.Change();
    return isNew;
  }
  Record& RecordOf(int levelId) {  // adds a record if there is none; the caller has to save its changes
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
  // Sub-apps override this to merge fields that have rules of their own. Returns true if `level` has changed.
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
  // Marks a level as uploaded, unless it has changed since and waits for another upload.
  void MarkSent(int levelId) {
    if (std::ranges::count(needUpdateCloudList, levelId) == 0) unsent.Remove(levelId);
  }
  // Takes the next level that waits for its upload; null if none is left.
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
  std::deque<int> needUpdateCloudList;  // the levels that are still to be uploaded in this round
  bool isUpdateingCloud = false;

 private:
  void Upload(const Record& level, Callback callback) {
    profile.api.UpdateProgress(
        level, [self = Ref(this), levelId = level.LevelId, learner = LearnerOf(profile.api.app).id,
                callback = std::move(callback)](const ApiModelInfo<Record>& saved) {
          if (self && saved && learner == LearnerOf(self->profile.api.app).id) self->MarkSent(levelId);
          if (self && saved) self->UpdateCloud();
          else if (self) self->isUpdateingCloud = false;  // the level is uploaded again after the next merge
          if (callback) callback(bool(saved));
        });
  }
  // Called if the file could not be written: goes back to the progress on the disk, so that no level looks
  // learned that would be lost at the next start. Restore() adds the levels again once the disk has space.
  void TakeBack() {
    std::vector<Record> levels = *records;
    isOpen = false;
    GetList();
    Restore(std::move(levels), records.Path());
  }
  void Restore(std::vector<Record> levels, std::string path) {
    constexpr double Pause = 5;  // seconds between two attempts
    const auto tryAgain = [self = Ref(this), levels = std::move(levels), path = std::move(path)] {
      if (!self || self->records.Path() != path) return;  // another learner has logged in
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
  void FindPlaces() {  // if a level has several records, the first one counts
    std::vector<Record>& list = records.ChangeUnsaved();
    places.clear();
    if (profile.keepsDuplicates) {
      for (size_t i = 0; i < list.size(); ++i) places.try_emplace(list[i].LevelId, i);
      return;
    }
    std::erase_if(
        list, [&](const Record& level) { return !places.try_emplace(level.LevelId, places.size()).second; });
  }
  std::unordered_map<int, size_t> places;  // index of each level's record
  bool isOpen = false;
};

}  // namespace sprout
