#include "progress/stores/StudyProgressInfo.h"

#include "net/Reply.h"

namespace sprout {

DESCRIBE(StudyProgressInfo, Field(UserId), Field(LevelId), Field(Game), Field(Exam), Field(Star));
DESCRIBE(SceneProgressInfo, Field(user_id), Field(scene_id), Field(name), Field(total_num),
         Field(finish_num));

void StudyProgressInfo::JsonMap(const Value& data) {
  UserId = JsonDataConverter::GetInt(data, "user_id");
  LevelId = JsonDataConverter::GetInt(data, "scene_id");
  Game = JsonDataConverter::GetInt(data, "game");
  Exam = JsonDataConverter::GetInt(data, "test");
  Star = JsonDataConverter::GetInt(data, "star");
}

}  // namespace sprout
