file(REMOVE_RECURSE
  "CMakeFiles/writing.dir/src/writing/characters/StrokeFollower.cpp.o"
  "CMakeFiles/writing.dir/src/writing/characters/StrokeFollower.cpp.o.d"
  "CMakeFiles/writing.dir/src/writing/painter/InkPainter.cpp.o"
  "CMakeFiles/writing.dir/src/writing/painter/InkPainter.cpp.o.d"
  "CMakeFiles/writing.dir/src/writing/painter/PainterProgressChecker.cpp.o"
  "CMakeFiles/writing.dir/src/writing/painter/PainterProgressChecker.cpp.o.d"
)

# Per-language clean rules from dependency scanning.
foreach(lang CXX)
  include(CMakeFiles/writing.dir/cmake_clean_${lang}.cmake OPTIONAL)
endforeach()
