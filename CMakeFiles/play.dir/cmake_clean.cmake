file(REMOVE_RECURSE
  "CMakeFiles/play.dir/tools/play/Player.cpp.o"
  "CMakeFiles/play.dir/tools/play/Player.cpp.o.d"
  "CMakeFiles/play.dir/tools/play/main.cpp.o"
  "CMakeFiles/play.dir/tools/play/main.cpp.o.d"
  "bin/play"
  "bin/play.pdb"
)

# Per-language clean rules from dependency scanning.
foreach(lang CXX)
  include(CMakeFiles/play.dir/cmake_clean_${lang}.cmake OPTIONAL)
endforeach()
