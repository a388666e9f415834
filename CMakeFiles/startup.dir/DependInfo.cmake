
# Consider dependencies only in project.
set(CMAKE_DEPENDS_IN_PROJECT_ONLY OFF)

# The set of languages for which implicit dependencies are needed:
set(CMAKE_DEPENDS_LANGUAGES
  )

# The set of dependency files which are needed:
set(CMAKE_DEPENDS_DEPENDENCY_FILES
  "/b/src/startup/BackEnds.cpp" "CMakeFiles/startup.dir/src/startup/BackEnds.cpp.o" "gcc" "CMakeFiles/startup.dir/src/startup/BackEnds.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/startup.dir/src/startup/BackEnds.cpp.o" "gcc" "CMakeFiles/startup.dir/src/startup/BackEnds.cpp.o.d"
  "/b/src/startup/loading/LoadControllers.cpp" "CMakeFiles/startup.dir/src/startup/loading/LoadControllers.cpp.o" "gcc" "CMakeFiles/startup.dir/src/startup/loading/LoadControllers.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/startup.dir/src/startup/loading/LoadControllers.cpp.o" "gcc" "CMakeFiles/startup.dir/src/startup/loading/LoadControllers.cpp.o.d"
  "/b/src/startup/loading/LoadHotPatchCtrl.cpp" "CMakeFiles/startup.dir/src/startup/loading/LoadHotPatchCtrl.cpp.o" "gcc" "CMakeFiles/startup.dir/src/startup/loading/LoadHotPatchCtrl.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/startup.dir/src/startup/loading/LoadHotPatchCtrl.cpp.o" "gcc" "CMakeFiles/startup.dir/src/startup/loading/LoadHotPatchCtrl.cpp.o.d"
  "/b/src/startup/loading/LoadingCtrl.cpp" "CMakeFiles/startup.dir/src/startup/loading/LoadingCtrl.cpp.o" "gcc" "CMakeFiles/startup.dir/src/startup/loading/LoadingCtrl.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/startup.dir/src/startup/loading/LoadingCtrl.cpp.o" "gcc" "CMakeFiles/startup.dir/src/startup/loading/LoadingCtrl.cpp.o.d"
  "/b/src/startup/loading/PackageSceneHelper.cpp" "CMakeFiles/startup.dir/src/startup/loading/PackageSceneHelper.cpp.o" "gcc" "CMakeFiles/startup.dir/src/startup/loading/PackageSceneHelper.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/startup.dir/src/startup/loading/PackageSceneHelper.cpp.o" "gcc" "CMakeFiles/startup.dir/src/startup/loading/PackageSceneHelper.cpp.o.d"
  )

# Targets to which this target links.
set(CMAKE_TARGET_LINKED_INFO_FILES
  )

# Fortran module output directory.
set(CMAKE_Fortran_TARGET_MODULE_DIR "")
