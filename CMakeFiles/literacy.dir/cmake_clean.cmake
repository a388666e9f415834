file(REMOVE_RECURSE
  "CMakeFiles/literacy.dir/src/literacy/runner/LevelSceneHelper.cpp.o"
  "CMakeFiles/literacy.dir/src/literacy/runner/LevelSceneHelper.cpp.o.d"
)

# Per-language clean rules from dependency scanning.
foreach(lang CXX)
  include(CMakeFiles/literacy.dir/cmake_clean_${lang}.cmake OPTIONAL)
endforeach()
