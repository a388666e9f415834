file(REMOVE_RECURSE
  "CMakeFiles/pack.dir/content/tool/Picture.cpp.o"
  "CMakeFiles/pack.dir/content/tool/Picture.cpp.o.d"
  "CMakeFiles/pack.dir/content/tool/Script.cpp.o"
  "CMakeFiles/pack.dir/content/tool/Script.cpp.o.d"
  "CMakeFiles/pack.dir/content/tool/Workshop.cpp.o"
  "CMakeFiles/pack.dir/content/tool/Workshop.cpp.o.d"
  "CMakeFiles/pack.dir/content/tool/main.cpp.o"
  "CMakeFiles/pack.dir/content/tool/main.cpp.o.d"
  "bin/pack"
  "bin/pack.pdb"
)

# Per-language clean rules from dependency scanning.
foreach(lang CXX)
  include(CMakeFiles/pack.dir/cmake_clean_${lang}.cmake OPTIONAL)
endforeach()
