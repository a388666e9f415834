file(REMOVE_RECURSE
  "CMakeFiles/sprout.dir/src/main.cpp.o"
  "CMakeFiles/sprout.dir/src/main.cpp.o.d"
  "bin/sprout"
  "bin/sprout.pdb"
)

# Per-language clean rules from dependency scanning.
foreach(lang CXX)
  include(CMakeFiles/sprout.dir/cmake_clean_${lang}.cmake OPTIONAL)
endforeach()
