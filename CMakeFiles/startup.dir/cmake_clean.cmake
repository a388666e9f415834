file(REMOVE_RECURSE
  "CMakeFiles/startup.dir/src/startup/BackEnds.cpp.o"
  "CMakeFiles/startup.dir/src/startup/BackEnds.cpp.o.d"
)

# Per-language clean rules from dependency scanning.
foreach(lang CXX)
  include(CMakeFiles/startup.dir/cmake_clean_${lang}.cmake OPTIONAL)
endforeach()
