/*
 * Lists the fields of both progress records by name, so that LevelId is paired with scene_id and
 * Exam with test.
 */
#include "progress/stores/StudyProgressInfo.h"

#include "net/Reply.h"

namespace sprout {

DESCRIBE(StudyProgressInfo, ReplyField(UserId, user_id), ReplyField(LevelId, scene_id),
         ReplyField(Game, game), ReplyField(Exam, test), ReplyField(Star, star));
DESCRIBE(SceneProgressInfo, Field(user_id), Field(scene_id), Field(name), Field(total_num),
         Field(finish_num));

}  // namespace sprout
