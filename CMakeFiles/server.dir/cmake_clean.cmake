file(REMOVE_RECURSE
  "CMakeFiles/server.dir/server/main.cpp.o"
  "CMakeFiles/server.dir/server/main.cpp.o.d"
  "bin/server"
  "bin/server.pdb"
)

# Per-language clean rules from dependency scanning.
foreach(lang CXX)
  include(CMakeFiles/server.dir/cmake_clean_${lang}.cmake OPTIONAL)
endforeach()
