#pragma once
// Remembers for each list from a server, such as levels or songs, when it was last changed there and how old
// the copy on this device is. ListRequest.h loads a list again if the server has another one.
#include <cstdint>
#include <string>

#include "engine/core/Event.h"
#include "platform/Singleton.h"

namespace sprout {

// Each row stands for one list: the name of the field with the server's time, and the list's name in the
// server's reply. Each field gets a counterpart for the copy on this device, whose name begins with "Local".
// The server's times are 0 until the server has told them.
#define CHINESE_TIMES(TIME)                                    \
  TIME(SceneTime, "scene_new")                                 \
  TIME(ResTime, "res_package_new")                             \
  TIME(SceneCategoryTime, "scene_category_new")                \
  TIME(VideoCategoryTime, "video_category")                    \
  TIME(SceneCategoryPackageTime, "scene_category_package_new") \
  TIME(ExamTime, "test")                                       \
  TIME(ExamResTime, "test_package")                            \
  TIME(SingleModuleTime, "module_package")                     \
  TIME(ChineseTime, "word")                                    \
  TIME(NewChineseTime, "word_new")                             \
  TIME(StrokeRedicalTime, "stroke_redical")                    \
  TIME(StrokeRedicalPackageTime, "stroke_redical_package")     \
  TIME(StrokeCategoryTime, "stroke_category")                  \
  TIME(StrokeCategoryPackageTime, "stroke_category_package")   \
  TIME(StrokeExampleTime, "stroke_example")                    \
  TIME(GenericResTime, "pub_library_package")
#define ENGLISH_TIMES(TIME)                  \
  TIME(SceneTime, "scene")                   \
  TIME(ResTime, "res_package")               \
  TIME(PaintCategoryTime, "draw_category")   \
  TIME(PaintResTime, "draw_package")         \
  TIME(PaintListTime, "draw")                \
  TIME(BookResTime, "book_package")          \
  TIME(BookListTime, "book")                 \
  TIME(SongListTime, "children_song")        \
  TIME(SongResTime, "children_song_package") \
  TIME(ZazariZuviResTime, "spell_package")   \
  TIME(AssessmentListTime, "test")           \
  TIME(AssessmentResTime, "test_package")    \
  TIME(SingleModuleTime, "module_package")
#define MATH_TIMES(TIME)                    \
  TIME(SceneTime, "scene")                  \
  TIME(ResTime, "res_package")              \
  TIME(SceneCategoryTime, "scene_category") \
  TIME(ExamTime, "test")                    \
  TIME(ExamResTime, "test_package")         \
  TIME(SingleModuleTime, "module_package")

#define TIME(field, key) int64_t field = 0, Local##field = 0;
struct CacheTimeInfo {
  CHINESE_TIMES(TIME)
  // When the lists of picture books were last changed.
  int64_t HuiBenTime = 0, HuiBenResTime = 0, HuiBenPadResTime = 0, LocalHuiBenResTime = 0;
};
struct EnglishCacheTimeInfo {
  ENGLISH_TIMES(TIME)
};
struct MathCacheTimeInfo {
  MATH_TIMES(TIME)
};
#undef TIME
struct CacheTimeInfoPinYin {
  int64_t SceneTime = 0, ResTime = 0, LocalSceneTime = 0, LocalResTime = 0;
};

template <class Info>
class CacheTimes : public Singleton<CacheTimes<Info>> {
 public:
  using Time = int64_t Info::*;

  CacheTimes();
  Info& CacheTime();  // returns the times; they are read from their file at the first use
  void SaveConfig();
  // Asks the server when each list was last changed. `then` is called even if the request fails. The pinyin
  // sub-app uses another request for this.
  void RequestCacheTime(Action then = {});

  // True if a list must be loaded from the server, because it is empty on this device or the server has
  // another one. That needn't be newer, because the copy may come from another server.
  bool MustFetch(Time server, bool isEmpty);
  // Remembers that a list was loaded from the server. `time` tells when the server had last changed the list,
  // as far as this was known before the request.
  void SetFetched(Time server, int64_t time);

 private:
  const std::string configPath;
  std::optional<Info> times;
};

using CacheTimeService = CacheTimes<CacheTimeInfo>;
using EnglishCacheTimeService = CacheTimes<EnglishCacheTimeInfo>;
using MathCacheTimeService = CacheTimes<MathCacheTimeInfo>;
using CacheTimeServiceSpell = CacheTimes<CacheTimeInfoPinYin>;

}  // namespace sprout
