file(REMOVE_RECURSE
  "CMakeFiles/accounts.dir/src/accounts/AccountRecords.cpp.o"
  "CMakeFiles/accounts.dir/src/accounts/AccountRecords.cpp.o.d"
  "CMakeFiles/accounts.dir/src/accounts/Membership.cpp.o"
  "CMakeFiles/accounts.dir/src/accounts/Membership.cpp.o.d"
)

# Per-language clean rules from dependency scanning.
foreach(lang CXX)
  include(CMakeFiles/accounts.dir/cmake_clean_${lang}.cmake OPTIONAL)
endforeach()
