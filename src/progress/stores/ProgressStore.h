#pragma once
// Stores a learner's progress in the levels of a sub-app: in a file when a level ends, and then on the back
// end. Levels that weren't uploaded yet survive a reset of the course on another device.
#include <deque>
#include <unordered_map>

#include "engine/core/Frame.h"
#include "engine/files/Saving.h"
#include "progress/stores/LearnerList.h"
#include "progress/stores/ProgressApi.h"
#include "progress/stores/Unsent.h"

namespace sprout {

template <class Record, class Api = ProgressApi<Record>>
struct ProgressProfile {
  std::string_view fileName;
  // The fields in which the larger value is kept when progress is merged.
  std::vector<decltype(&Record::Game)> merged;
  const Api& api;
  // Whether the stored progress may have several records of the same level. Only the first one is used.
  bool keepsDuplicates = false;
  int done = 1;  // the value that the field `Game` has when the level is completed
  bool isEncrypted = false;
  // Returns the folder of the progress file; null means the sub-app's usual folder.
  std::string (*folder)() = nullptr;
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
      records.Open(FileOf(LearnerOf(profile.api.app).id), profile.isEncrypted);
      unsent.Open(profile.api.app, profile.fileName);
      FindPlaces();
      isOpen = true;
    }
    return *records;
  }
  // Returns whether a learner has made progress on this device. The learner needn't be logged in.
  bool HasProgressOf(const std::string& learner) const {
    LearnerList<Record> list;
    list.Open(FileOf(learner), profile.isEncrypted);
    return !list->empty();
  }
  // Must be called when another learner has logged in. That learner's file is then read when it is first
  // needed.
  void ResetList() {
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
  // Deletes the file with the progress; what is in memory stays.
  void DeleteList() {
    if (auto deleted = Saving::Remove(records.Path()); !deleted) LogError("{}", deleted.error().detail);
  }
  // Adds a level in memory; it is written to the file together with the next change.
  void AddNewProgress(Record level) {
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
  // Returns the first level that isn't completed, or lastLevel if there is none before it.
  int FirstNotDone(int lastLevel) const {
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
  // Uploads all levels that wait for it, one after the other. `callback` gets only the result of the first
  // one.
  void UpdateCloud(Callback callback = {}) {
    const Record* level = TakeWaiting();
    isUpdateingCloud = level != nullptr;
    if (!level) return;
    // Waits until the progress and the coins for it are saved, and only then uploads. After a crash, the
    // progress would otherwise come back from the back end, but the coins would be lost.
    FileUtil::AfterSaving(
        [self = Ref(this), level = *level, learner = LearnerOf(profile.api.app).id, callback] {
          // If the disk is full, the level is not uploaded now, but when the progress is next merged with
          // that of the back end.
          const bool isSaved = !FileUtil::IsDiskFull();
          if (self && !isSaved) self->isUpdateingCloud = false;
          if (self && isSaved && learner == LearnerOf(self->profile.api.app).id)
            self->Upload(level, callback);
          else if (callback) callback(false);
        });
  }

  // Merges the back end's progress with that on the device, and uploads what is missing on the back end. The
  // larger value of each field is kept, so that no progress is lost.
  void CompareCloudProgress(std::vector<Record> cloud) {
    Merge(std::move(cloud));
    UpdateCloudProgress();
  }

 protected:
  // Replaces each value in a level's progress that is smaller than the new one. If anything has changed,
  // saves the progress and returns true.
  bool Raise(int levelId, std::initializer_list<std::pair<Part, Score>> values) {
    bool isNew = !GetProgress(levelId);
    Record& level = RecordOf(levelId);
    for (auto& [part, value] : values) isNew |= RaiseTo(level.*part, value);
    if (isNew) records.Change();
    return isNew;
  }
  // Returns the record of a level and creates it if necessary; the caller has to save changes.
  Record& RecordOf(int levelId) {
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
  // Merges the fields that need rules of their own; sub-apps can override it. Returns true if `level` has
  // changed.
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
  // Marks a level as uploaded, unless it has changed during the upload and must be uploaded again.
  void MarkSent(int levelId) {
    if (std::ranges::count(needUpdateCloudList, levelId) == 0) unsent.Remove(levelId);
  }
  // Takes the next level to upload from the queue. Returns null if the queue is empty.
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
  std::deque<int> needUpdateCloudList;  // queue of the levels that are being uploaded one after the other
  bool isUpdateingCloud = false;

 private:
  void Upload(const Record& level, Callback callback) {
    profile.api.UpdateProgress(
        level, [self = Ref(this), levelId = level.LevelId, learner = LearnerOf(profile.api.app).id,
                callback = std::move(callback)](const ApiModelInfo<Record>& saved) {
          if (self && saved && learner == LearnerOf(self->profile.api.app).id) self->MarkSent(levelId);
          if (self && saved) self->UpdateCloud();
          // After a failure, the level is uploaded again when the progress is next merged.
          else if (self) self->isUpdateingCloud = false;
          if (callback) callback(bool(saved));
        });
  }
  // Called if the progress could not be written to the file. Goes back to what the file contains, so that no
  // level looks completed whose progress would be lost at the next start. When the disk has space again,
  // Restore() adds the new progress once more.
  void TakeBack() {
    std::vector<Record> levels = *records;
    isOpen = false;
    GetList();
    Restore(std::move(levels), records.Path());
  }
  void Restore(std::vector<Record> levels, std::string path) {
    constexpr double Pause = 5;  // seconds between two attempts to write the file
    const auto tryAgain = [self = Ref(this), levels = std::move(levels), path = std::move(path)] {
      // Another learner is logged in, so this progress is dropped.
      if (!self || self->records.Path() != path) return;
      if (FileUtil::IsDiskFull()) self->Restore(levels, path);
      else self->Merge(levels);
    };
    After(Pause, tryAgain, nullptr, TimeKind::Always);
  }
  std::string FileOf(const std::string& learner) const {
    if (!profile.folder) return LearnerFile(profile.api.app, profile.fileName, learner);
    return fmt::format("{}{}_{}.txt", profile.folder(), profile.fileName, learner);
  }
  // Finds the index of each level's record; if a level has several, the first one is used.
  void FindPlaces() {
    std::vector<Record>& list = records.ChangeUnsaved();
    places.clear();
    if (profile.keepsDuplicates) {
      for (size_t i = 0; i < list.size(); ++i) places.try_emplace(list[i].LevelId, i);
      return;
    }
    std::erase_if(
        list, [&](const Record& level) { return !places.try_emplace(level.LevelId, places.size()).second; });
  }
  std::unordered_map<int, size_t> places;  // for each level, the index of its record in the list
  bool isOpen = false;
};

}  // namespace sprout
