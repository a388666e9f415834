file(REMOVE_RECURSE
  "CMakeFiles/platform.dir/src/platform/ApplicationUtil.cpp.o"
  "CMakeFiles/platform.dir/src/platform/ApplicationUtil.cpp.o.d"
  "CMakeFiles/platform.dir/src/platform/BuildSettings.cpp.o"
  "CMakeFiles/platform.dir/src/platform/BuildSettings.cpp.o.d"
  "CMakeFiles/platform.dir/src/platform/Channels.cpp.o"
  "CMakeFiles/platform.dir/src/platform/Channels.cpp.o.d"
  "CMakeFiles/platform.dir/src/platform/Constants.cpp.o"
  "CMakeFiles/platform.dir/src/platform/Constants.cpp.o.d"
  "CMakeFiles/platform.dir/src/platform/DataConverter.cpp.o"
  "CMakeFiles/platform.dir/src/platform/DataConverter.cpp.o.d"
  "CMakeFiles/platform.dir/src/platform/Delays.cpp.o"
  "CMakeFiles/platform.dir/src/platform/Delays.cpp.o.d"
  "CMakeFiles/platform.dir/src/platform/Encryption.cpp.o"
  "CMakeFiles/platform.dir/src/platform/Encryption.cpp.o.d"
  "CMakeFiles/platform.dir/src/platform/PathHelper.cpp.o"
  "CMakeFiles/platform.dir/src/platform/PathHelper.cpp.o.d"
  "CMakeFiles/platform.dir/src/platform/ScreenHelpers.cpp.o"
  "CMakeFiles/platform.dir/src/platform/ScreenHelpers.cpp.o.d"
  "CMakeFiles/platform.dir/src/platform/StepQueue.cpp.o"
  "CMakeFiles/platform.dir/src/platform/StepQueue.cpp.o.d"
  "CMakeFiles/platform.dir/src/platform/SubApp.cpp.o"
  "CMakeFiles/platform.dir/src/platform/SubApp.cpp.o.d"
  "CMakeFiles/platform.dir/src/platform/TextHash.cpp.o"
  "CMakeFiles/platform.dir/src/platform/TextHash.cpp.o.d"
)

# Per-language clean rules from dependency scanning.
foreach(lang CXX)
  include(CMakeFiles/platform.dir/cmake_clean_${lang}.cmake OPTIONAL)
endforeach()
