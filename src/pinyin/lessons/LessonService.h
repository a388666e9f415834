#pragma once
// Tells to which pinyin lesson an activity (writing, reading aloud, spelling, test) belongs. The activities
// of one kind are numbered from 1, and some lessons have two of them. For unknown numbers the lesson is 0.
#include <vector>

#include "platform/Singleton.h"

namespace sprout {

class LessonService : public Singleton<LessonService> {
 public:
  bool CheckHaveWrite(int levelId) const { return writeList.CountIn(levelId) > 0; }
  bool CheckHaveRead(int levelId) const { return readList.CountIn(levelId) > 0; }
  bool CheckHaveSpell(int levelId) const { return spellList.CountIn(levelId) > 0; }
  bool CheckHaveExam(int levelId) const { return examList.CountIn(levelId) > 0; }

  bool CheckHaveSecondWrite(int levelId) const { return writeList.CountIn(levelId) > 1; }
  bool CheckHaveSecondRead(int levelId) const { return readList.CountIn(levelId) > 1; }
  bool CheckHaveSecondSpell(int levelId) const { return spellList.CountIn(levelId) > 1; }
  bool CheckHaveSecondExam(int levelId) const { return examList.CountIn(levelId) > 1; }

  bool CheckIsSecondWrite(int index) const { return writeList.IsSecond(index); }
  bool CheckIsSecondRead(int index) const { return readList.IsSecond(index); }
  bool CheckIsSecondSpell(int index) const { return spellList.IsSecond(index); }
  bool CheckIsSecondExam(int index) const { return examList.IsSecond(index); }

  int GetLevelIdForWriteIndex(int index) const { return writeList.LessonOf(index); }
  int GetLevelIdForReadIndex(int index) const { return readList.LessonOf(index); }
  int GetLevelIdForSpellIndex(int index) const { return spellList.LessonOf(index); }
  int GetLevelIdForExamIndex(int index) const { return examList.LessonOf(index); }

  // Returns the number of the first activity of a kind (such as reading aloud) that belongs to the lesson
  // `levelId`; 0 if there is none.
  int GetReadIdForLevelId(int levelId) const { return readList.FirstIn(levelId); }
  int GetSpellIdForLevelId(int levelId) const { return spellList.FirstIn(levelId); }

  struct Activities {
    std::vector<int> lessons;  // the number of the lesson to which each activity belongs, in ascending order
    int CountIn(int levelId) const;
    int FirstIn(int levelId) const;
    int LessonOf(int index) const;
    bool IsSecond(int index) const;
  };
  const Activities writeList{{1, 2, 3, 5, 7, 7, 10, 10, 13, 14, 15, 16, 17, 18}};
  const Activities readList{{1, 2, 3, 5, 7, 7, 10, 10, 11, 11, 13, 13, 14, 15, 16, 17, 18, 20}};
  const Activities spellList{{4, 6, 8, 9, 12, 13, 14, 15, 16, 19, 19}};
  const Activities examList{{1, 2, 4, 6, 8, 9, 10, 11, 13, 14, 15, 16, 19, 20, 20}};
};

}  // namespace sprout
