
# Consider dependencies only in project.
set(CMAKE_DEPENDS_IN_PROJECT_ONLY OFF)

# The set of languages for which implicit dependencies are needed:
set(CMAKE_DEPENDS_LANGUAGES
  )

# The set of dependency files which are needed:
set(CMAKE_DEPENDS_DEPENDENCY_FILES
  "/b/content/tool/Picture.cpp" "CMakeFiles/pack.dir/content/tool/Picture.cpp.o" "gcc" "CMakeFiles/pack.dir/content/tool/Picture.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/pack.dir/content/tool/Picture.cpp.o" "gcc" "CMakeFiles/pack.dir/content/tool/Picture.cpp.o.d"
  "/b/content/tool/Script.cpp" "CMakeFiles/pack.dir/content/tool/Script.cpp.o" "gcc" "CMakeFiles/pack.dir/content/tool/Script.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/pack.dir/content/tool/Script.cpp.o" "gcc" "CMakeFiles/pack.dir/content/tool/Script.cpp.o.d"
  "/b/content/tool/Workshop.cpp" "CMakeFiles/pack.dir/content/tool/Workshop.cpp.o" "gcc" "CMakeFiles/pack.dir/content/tool/Workshop.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/pack.dir/content/tool/Workshop.cpp.o" "gcc" "CMakeFiles/pack.dir/content/tool/Workshop.cpp.o.d"
  "/b/content/tool/main.cpp" "CMakeFiles/pack.dir/content/tool/main.cpp.o" "gcc" "CMakeFiles/pack.dir/content/tool/main.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/pack.dir/content/tool/main.cpp.o" "gcc" "CMakeFiles/pack.dir/content/tool/main.cpp.o.d"
  )

# Targets to which this target links.
set(CMAKE_TARGET_LINKED_INFO_FILES
  )

# Fortran module output directory.
set(CMAKE_Fortran_TARGET_MODULE_DIR "")
