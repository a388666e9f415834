#pragma once
// Opens the scenes of a downloaded English picture book, and returns to the screen on which the book was
// chosen.
#include <string>

#include "books/OpenBook.h"

namespace sprout {

class PackageList;

// A function that returns the list of the books' download packages. The English sub-app sets it.
using BookPackages = PackageList& (*)();

class BookNavigation {
 public:
  explicit BookNavigation(int& levelId) : LevelId(levelId) {}
  static void UsePackages(BookPackages given) { packages = given; }

  int& LevelId;          // id of the open book
  bool IsStudy = false;  // true if the book was opened from the study report
  // True if the book was opened from the home screen; false again after the book was closed.
  bool IsNewMainScene = false;
  std::string curSceneName;

  void LoadScene(std::string sceneName, bool immediately);
  static void GoLoading();
  void GoBack();
  void ActionBack() { GoBack(); }
  void Complete() { GoBack(); }
  void ActionReset();
  // Leaves a book whose files are damaged or missing: shows a message, returns to the previous screen, and
  // marks the book so that the next tap downloads it again.
  void LeaveDamaged();

 private:
  static inline BookPackages packages = nullptr;
};

// All screens open English books with BookSceneHelper. EnglishBookSceneHelper works in the same way, but
// remembers its own book; it is not in use at present.
extern BookNavigation BookSceneHelper, EnglishBookSceneHelper;

}  // namespace sprout
