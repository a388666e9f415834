file(REMOVE_RECURSE
  "CMakeFiles/ui.dir/src/ui/AudioHelper.cpp.o"
  "CMakeFiles/ui.dir/src/ui/AudioHelper.cpp.o.d"
  "CMakeFiles/ui.dir/src/ui/AudioManager.cpp.o"
  "CMakeFiles/ui.dir/src/ui/AudioManager.cpp.o.d"
  "CMakeFiles/ui.dir/src/ui/GameBack.cpp.o"
  "CMakeFiles/ui.dir/src/ui/GameBack.cpp.o.d"
  "CMakeFiles/ui.dir/src/ui/GameManager.cpp.o"
  "CMakeFiles/ui.dir/src/ui/GameManager.cpp.o.d"
  "CMakeFiles/ui.dir/src/ui/GlobalUi.cpp.o"
  "CMakeFiles/ui.dir/src/ui/GlobalUi.cpp.o.d"
  "CMakeFiles/ui.dir/src/ui/InfoLogger.cpp.o"
  "CMakeFiles/ui.dir/src/ui/InfoLogger.cpp.o.d"
  "CMakeFiles/ui.dir/src/ui/LoadingBox.cpp.o"
  "CMakeFiles/ui.dir/src/ui/LoadingBox.cpp.o.d"
  "CMakeFiles/ui.dir/src/ui/MessageBox.cpp.o"
  "CMakeFiles/ui.dir/src/ui/MessageBox.cpp.o.d"
  "CMakeFiles/ui.dir/src/ui/NetworkAlert.cpp.o"
  "CMakeFiles/ui.dir/src/ui/NetworkAlert.cpp.o.d"
  "CMakeFiles/ui.dir/src/ui/ProgressUI.cpp.o"
  "CMakeFiles/ui.dir/src/ui/ProgressUI.cpp.o.d"
)

# Per-language clean rules from dependency scanning.
foreach(lang CXX)
  include(CMakeFiles/ui.dir/cmake_clean_${lang}.cmake OPTIONAL)
endforeach()
