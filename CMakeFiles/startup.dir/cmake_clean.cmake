file(REMOVE_RECURSE
  "CMakeFiles/startup.dir/src/startup/BackEnds.cpp.o"
  "CMakeFiles/startup.dir/src/startup/BackEnds.cpp.o.d"
  "CMakeFiles/startup.dir/src/startup/loading/LoadControllers.cpp.o"
  "CMakeFiles/startup.dir/src/startup/loading/LoadControllers.cpp.o.d"
  "CMakeFiles/startup.dir/src/startup/loading/LoadHotPatchCtrl.cpp.o"
  "CMakeFiles/startup.dir/src/startup/loading/LoadHotPatchCtrl.cpp.o.d"
  "CMakeFiles/startup.dir/src/startup/loading/LoadingCtrl.cpp.o"
  "CMakeFiles/startup.dir/src/startup/loading/LoadingCtrl.cpp.o.d"
  "CMakeFiles/startup.dir/src/startup/loading/PackageSceneHelper.cpp.o"
  "CMakeFiles/startup.dir/src/startup/loading/PackageSceneHelper.cpp.o.d"
)

# Per-language clean rules from dependency scanning.
foreach(lang CXX)
  include(CMakeFiles/startup.dir/cmake_clean_${lang}.cmake OPTIONAL)
endforeach()
