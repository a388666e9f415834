file(REMOVE_RECURSE
  "CMakeFiles/resources.dir/src/resources/ContentHash.cpp.o"
  "CMakeFiles/resources.dir/src/resources/ContentHash.cpp.o.d"
)

# Per-language clean rules from dependency scanning.
foreach(lang CXX)
  include(CMakeFiles/resources.dir/cmake_clean_${lang}.cmake OPTIONAL)
endforeach()
