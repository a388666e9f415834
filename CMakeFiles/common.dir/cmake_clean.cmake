file(REMOVE_RECURSE
  "CMakeFiles/common.dir/cmake_pch.hxx.pch"
  "CMakeFiles/common.dir/cmake_pch.hxx.pch.d"
  "CMakeFiles/common.dir/src/engine/core/Common.cpp.o"
  "CMakeFiles/common.dir/src/engine/core/Common.cpp.o.d"
)

# Per-language clean rules from dependency scanning.
foreach(lang CXX)
  include(CMakeFiles/common.dir/cmake_clean_${lang}.cmake OPTIONAL)
endforeach()
