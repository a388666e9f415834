#pragma once
// Opens the scenes of a downloaded English picture book, and returns to the screen where the book was chosen.
#include <string>

#include "books/OpenBook.h"

namespace sprout {

class PackageList;

// Returns the list of the books' packages. Set by the English sub-app.
using BookPackages = PackageList& (*)();

class BookNavigation {
 public:
  explicit BookNavigation(int& levelId) : LevelId(levelId) {}
  static void UsePackages(BookPackages given) { packages = given; }

  int& LevelId;                 // the book's id
  bool IsStudy = false;         // the book was opened from the study report
  bool IsNewMainScene = false;  // the book was opened from the home screen; reset when it is left
  std::string curSceneName;

  void LoadScene(std::string sceneName, bool immediately);
  static void GoLoading();
  void GoBack();
  void ActionBack() { GoBack(); }
  void Complete() { GoBack(); }
  void ActionReset();
  // for a book with missing files: shows a message, goes back and marks the book to be downloaded again
  void LeaveDamaged();

 private:
  static inline BookPackages packages = nullptr;
};

// Screens use BookSceneHelper. EnglishBookSceneHelper has its own book id and flags.
extern BookNavigation BookSceneHelper, EnglishBookSceneHelper;

}  // namespace sprout
