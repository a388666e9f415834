file(REMOVE_RECURSE
  "CMakeFiles/backend.dir/server/Accounts.cpp.o"
  "CMakeFiles/backend.dir/server/Accounts.cpp.o.d"
  "CMakeFiles/backend.dir/server/Assessments.cpp.o"
  "CMakeFiles/backend.dir/server/Assessments.cpp.o.d"
  "CMakeFiles/backend.dir/server/BackEnds.cpp.o"
  "CMakeFiles/backend.dir/server/BackEnds.cpp.o.d"
  "CMakeFiles/backend.dir/server/Catalogue.cpp.o"
  "CMakeFiles/backend.dir/server/Catalogue.cpp.o.d"
  "CMakeFiles/backend.dir/server/Certificate.cpp.o"
  "CMakeFiles/backend.dir/server/Certificate.cpp.o.d"
  "CMakeFiles/backend.dir/server/Classmates.cpp.o"
  "CMakeFiles/backend.dir/server/Classmates.cpp.o.d"
  "CMakeFiles/backend.dir/server/Connections.cpp.o"
  "CMakeFiles/backend.dir/server/Connections.cpp.o.d"
  "CMakeFiles/backend.dir/server/Courses.cpp.o"
  "CMakeFiles/backend.dir/server/Courses.cpp.o.d"
  "CMakeFiles/backend.dir/server/Endpoints.cpp.o"
  "CMakeFiles/backend.dir/server/Endpoints.cpp.o.d"
  "CMakeFiles/backend.dir/server/Envelope.cpp.o"
  "CMakeFiles/backend.dir/server/Envelope.cpp.o.d"
  "CMakeFiles/backend.dir/server/Progress.cpp.o"
  "CMakeFiles/backend.dir/server/Progress.cpp.o.d"
  "CMakeFiles/backend.dir/server/Server.cpp.o"
  "CMakeFiles/backend.dir/server/Server.cpp.o.d"
  "CMakeFiles/backend.dir/server/Settings.cpp.o"
  "CMakeFiles/backend.dir/server/Settings.cpp.o.d"
  "CMakeFiles/backend.dir/server/Storage.cpp.o"
  "CMakeFiles/backend.dir/server/Storage.cpp.o.d"
  "CMakeFiles/backend.dir/server/Store.cpp.o"
  "CMakeFiles/backend.dir/server/Store.cpp.o.d"
)

# Per-language clean rules from dependency scanning.
foreach(lang CXX)
  include(CMakeFiles/backend.dir/cmake_clean_${lang}.cmake OPTIONAL)
endforeach()
