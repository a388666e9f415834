
# Consider dependencies only in project.
set(CMAKE_DEPENDS_IN_PROJECT_ONLY OFF)

# The set of languages for which implicit dependencies are needed:
set(CMAKE_DEPENDS_LANGUAGES
  )

# The set of dependency files which are needed:
set(CMAKE_DEPENDS_DEPENDENCY_FILES
  "/b/src/literacy/runner/LevelSceneHelper.cpp" "CMakeFiles/literacy.dir/src/literacy/runner/LevelSceneHelper.cpp.o" "gcc" "CMakeFiles/literacy.dir/src/literacy/runner/LevelSceneHelper.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/literacy.dir/src/literacy/runner/LevelSceneHelper.cpp.o" "gcc" "CMakeFiles/literacy.dir/src/literacy/runner/LevelSceneHelper.cpp.o.d"
  )

# Targets to which this target links.
set(CMAKE_TARGET_LINKED_INFO_FILES
  )

# Fortran module output directory.
set(CMAKE_Fortran_TARGET_MODULE_DIR "")
