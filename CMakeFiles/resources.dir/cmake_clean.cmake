file(REMOVE_RECURSE
  "CMakeFiles/resources.dir/src/resources/ContentHash.cpp.o"
  "CMakeFiles/resources.dir/src/resources/ContentHash.cpp.o.d"
  "CMakeFiles/resources.dir/src/resources/FileUtil.cpp.o"
  "CMakeFiles/resources.dir/src/resources/FileUtil.cpp.o.d"
  "CMakeFiles/resources.dir/src/resources/lists/CacheTimes.cpp.o"
  "CMakeFiles/resources.dir/src/resources/lists/CacheTimes.cpp.o.d"
  "CMakeFiles/resources.dir/src/resources/lists/EnglishLevelResService.cpp.o"
  "CMakeFiles/resources.dir/src/resources/lists/EnglishLevelResService.cpp.o.d"
  "CMakeFiles/resources.dir/src/resources/lists/LevelResService.cpp.o"
  "CMakeFiles/resources.dir/src/resources/lists/LevelResService.cpp.o.d"
  "CMakeFiles/resources.dir/src/resources/lists/ModuleLists.cpp.o"
  "CMakeFiles/resources.dir/src/resources/lists/ModuleLists.cpp.o.d"
  "CMakeFiles/resources.dir/src/resources/lists/ResInfo.cpp.o"
  "CMakeFiles/resources.dir/src/resources/lists/ResInfo.cpp.o.d"
  "CMakeFiles/resources.dir/src/resources/lists/ResService.cpp.o"
  "CMakeFiles/resources.dir/src/resources/lists/ResService.cpp.o.d"
  "CMakeFiles/resources.dir/src/resources/loading/AsyncImageBehaviour.cpp.o"
  "CMakeFiles/resources.dir/src/resources/loading/AsyncImageBehaviour.cpp.o.d"
  "CMakeFiles/resources.dir/src/resources/loading/BundleRegistry.cpp.o"
  "CMakeFiles/resources.dir/src/resources/loading/BundleRegistry.cpp.o.d"
)

# Per-language clean rules from dependency scanning.
foreach(lang CXX)
  include(CMakeFiles/resources.dir/cmake_clean_${lang}.cmake OPTIONAL)
endforeach()
