
# Consider dependencies only in project.
set(CMAKE_DEPENDS_IN_PROJECT_ONLY OFF)

# The set of languages for which implicit dependencies are needed:
set(CMAKE_DEPENDS_LANGUAGES
  )

# The set of dependency files which are needed:
set(CMAKE_DEPENDS_DEPENDENCY_FILES
  "/b/src/resources/ContentHash.cpp" "CMakeFiles/resources.dir/src/resources/ContentHash.cpp.o" "gcc" "CMakeFiles/resources.dir/src/resources/ContentHash.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/resources.dir/src/resources/ContentHash.cpp.o" "gcc" "CMakeFiles/resources.dir/src/resources/ContentHash.cpp.o.d"
  "/b/src/resources/FileUtil.cpp" "CMakeFiles/resources.dir/src/resources/FileUtil.cpp.o" "gcc" "CMakeFiles/resources.dir/src/resources/FileUtil.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/resources.dir/src/resources/FileUtil.cpp.o" "gcc" "CMakeFiles/resources.dir/src/resources/FileUtil.cpp.o.d"
  "/b/src/resources/lists/CacheTimes.cpp" "CMakeFiles/resources.dir/src/resources/lists/CacheTimes.cpp.o" "gcc" "CMakeFiles/resources.dir/src/resources/lists/CacheTimes.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/resources.dir/src/resources/lists/CacheTimes.cpp.o" "gcc" "CMakeFiles/resources.dir/src/resources/lists/CacheTimes.cpp.o.d"
  "/b/src/resources/lists/EnglishLevelResService.cpp" "CMakeFiles/resources.dir/src/resources/lists/EnglishLevelResService.cpp.o" "gcc" "CMakeFiles/resources.dir/src/resources/lists/EnglishLevelResService.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/resources.dir/src/resources/lists/EnglishLevelResService.cpp.o" "gcc" "CMakeFiles/resources.dir/src/resources/lists/EnglishLevelResService.cpp.o.d"
  "/b/src/resources/lists/LevelResService.cpp" "CMakeFiles/resources.dir/src/resources/lists/LevelResService.cpp.o" "gcc" "CMakeFiles/resources.dir/src/resources/lists/LevelResService.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/resources.dir/src/resources/lists/LevelResService.cpp.o" "gcc" "CMakeFiles/resources.dir/src/resources/lists/LevelResService.cpp.o.d"
  "/b/src/resources/lists/ModuleLists.cpp" "CMakeFiles/resources.dir/src/resources/lists/ModuleLists.cpp.o" "gcc" "CMakeFiles/resources.dir/src/resources/lists/ModuleLists.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/resources.dir/src/resources/lists/ModuleLists.cpp.o" "gcc" "CMakeFiles/resources.dir/src/resources/lists/ModuleLists.cpp.o.d"
  "/b/src/resources/lists/ResInfo.cpp" "CMakeFiles/resources.dir/src/resources/lists/ResInfo.cpp.o" "gcc" "CMakeFiles/resources.dir/src/resources/lists/ResInfo.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/resources.dir/src/resources/lists/ResInfo.cpp.o" "gcc" "CMakeFiles/resources.dir/src/resources/lists/ResInfo.cpp.o.d"
  "/b/src/resources/lists/ResService.cpp" "CMakeFiles/resources.dir/src/resources/lists/ResService.cpp.o" "gcc" "CMakeFiles/resources.dir/src/resources/lists/ResService.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/resources.dir/src/resources/lists/ResService.cpp.o" "gcc" "CMakeFiles/resources.dir/src/resources/lists/ResService.cpp.o.d"
  "/b/src/resources/loading/AsyncImageBehaviour.cpp" "CMakeFiles/resources.dir/src/resources/loading/AsyncImageBehaviour.cpp.o" "gcc" "CMakeFiles/resources.dir/src/resources/loading/AsyncImageBehaviour.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/resources.dir/src/resources/loading/AsyncImageBehaviour.cpp.o" "gcc" "CMakeFiles/resources.dir/src/resources/loading/AsyncImageBehaviour.cpp.o.d"
  "/b/src/resources/loading/BundleRegistry.cpp" "CMakeFiles/resources.dir/src/resources/loading/BundleRegistry.cpp.o" "gcc" "CMakeFiles/resources.dir/src/resources/loading/BundleRegistry.cpp.o.d"
  "/b/CMakeFiles/common.dir/cmake_pch.hxx" "CMakeFiles/resources.dir/src/resources/loading/BundleRegistry.cpp.o" "gcc" "CMakeFiles/resources.dir/src/resources/loading/BundleRegistry.cpp.o.d"
  )

# Targets to which this target links.
set(CMAKE_TARGET_LINKED_INFO_FILES
  )

# Fortran module output directory.
set(CMAKE_Fortran_TARGET_MODULE_DIR "")
