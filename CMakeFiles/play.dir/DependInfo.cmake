
# Consider dependencies only in project.
set(CMAKE_DEPENDS_IN_PROJECT_ONLY OFF)

# The set of languages for which implicit dependencies are needed:
set(CMAKE_DEPENDS_LANGUAGES
  )

# The set of dependency files which are needed:
set(CMAKE_DEPENDS_DEPENDENCY_FILES
  "/b/tools/play/Player.cpp" "CMakeFiles/play.dir/tools/play/Player.cpp.o" "gcc" "CMakeFiles/play.dir/tools/play/Player.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/play.dir/tools/play/Player.cpp.o" "gcc" "CMakeFiles/play.dir/tools/play/Player.cpp.o.d"
  "/b/tools/play/main.cpp" "CMakeFiles/play.dir/tools/play/main.cpp.o" "gcc" "CMakeFiles/play.dir/tools/play/main.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/play.dir/tools/play/main.cpp.o" "gcc" "CMakeFiles/play.dir/tools/play/main.cpp.o.d"
  )

# Targets to which this target links.
set(CMAKE_TARGET_LINKED_INFO_FILES
  )

# Fortran module output directory.
set(CMAKE_Fortran_TARGET_MODULE_DIR "")
