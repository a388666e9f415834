#pragma once
// Opens a scene of a downloaded English picture book, and leads back to where the book was chosen.
#include <string>

#include "books/OpenBook.h"

namespace sprout {

class PackageList;

// Where the books lie; the English sub-app says so when it is installed.
using BookPackages = PackageList& (*)();

class BookNavigation {
 public:
  explicit BookNavigation(int& levelId) : LevelId(levelId) {}
  static void UsePackages(BookPackages given) { packages = given; }

  int& LevelId;                 // the book's id
  bool IsStudy = false;         // it was opened from the study report
  bool IsNewMainScene = false;  // it was opened from the home; until it is left
  std::string curSceneName;

  void LoadScene(std::string sceneName, bool immediately);
  static void GoLoading();
  void GoBack();
  void ActionBack() { GoBack(); }
  void Complete() { GoBack(); }
  void ActionReset();
  void LeaveDamaged();  // the book lacks something: says so, goes back, and has it fetched again

 private:
  static inline BookPackages packages = nullptr;
};

// Screens use the first. The second has flags of its own.
extern BookNavigation BookSceneHelper, EnglishBookSceneHelper;

}  // namespace sprout
