file(REMOVE_RECURSE
  "CMakeFiles/net.dir/src/net/ApiClient.cpp.o"
  "CMakeFiles/net.dir/src/net/ApiClient.cpp.o.d"
  "CMakeFiles/net.dir/src/net/ApiProfiles.cpp.o"
  "CMakeFiles/net.dir/src/net/ApiProfiles.cpp.o.d"
  "CMakeFiles/net.dir/src/net/Assist.cpp.o"
  "CMakeFiles/net.dir/src/net/Assist.cpp.o.d"
  "CMakeFiles/net.dir/src/net/ErrorReports.cpp.o"
  "CMakeFiles/net.dir/src/net/ErrorReports.cpp.o.d"
  "CMakeFiles/net.dir/src/net/FailedCalls.cpp.o"
  "CMakeFiles/net.dir/src/net/FailedCalls.cpp.o.d"
  "CMakeFiles/net.dir/src/net/Pinning.cpp.o"
  "CMakeFiles/net.dir/src/net/Pinning.cpp.o.d"
  "CMakeFiles/net.dir/src/net/Reply.cpp.o"
  "CMakeFiles/net.dir/src/net/Reply.cpp.o.d"
  "CMakeFiles/net.dir/src/net/Signature.cpp.o"
  "CMakeFiles/net.dir/src/net/Signature.cpp.o.d"
)

# Per-language clean rules from dependency scanning.
foreach(lang CXX)
  include(CMakeFiles/net.dir/cmake_clean_${lang}.cmake OPTIONAL)
endforeach()
