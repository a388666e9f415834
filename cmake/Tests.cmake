# What ./test runs: each test in a process of its own, the checks, and the play scripts.
enable_testing()
include(GoogleTest)

# The limits only end what hangs; a busy machine must not reach them.
set(test_seconds 300)
set(script_seconds 900)
set(course_seconds 3600)

gtest_discover_tests(tests WORKING_DIRECTORY ${CMAKE_SOURCE_DIR} DISCOVERY_MODE PRE_TEST DISCOVERY_TIMEOUT 120
                     NO_PRETTY_VALUES PROPERTIES TIMEOUT ${test_seconds})

# A program is linked only when a test that runs it has been picked. The lock keeps out other builds in the same
# folder; tools/prepare.sh uses it, too.
function(build_for tests program)
  if(NOT TEST build/${program})
    add_test(NAME build/${program}
             COMMAND flock ${CMAKE_SOURCE_DIR} ${CMAKE_COMMAND} --build ${CMAKE_BINARY_DIR} --target ${program})
    set_tests_properties(build/${program} PROPERTIES FIXTURES_SETUP ${program} RESOURCE_LOCK build TIMEOUT 0)
  endif()
  set_property(TEST ${tests} APPEND PROPERTY FIXTURES_REQUIRED ${program})
endfunction()

# These take longest, so they start first.
function(long_test name)
  add_test(NAME ${name} COMMAND ${ARGN} WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
  set_tests_properties(${name} PROPERTIES TIMEOUT ${script_seconds} COST 10)
endfunction()

long_test(check/scenes check --scenes)
long_test(check/names check --names)
build_for("check/scenes;check/names" check)
long_test(check/includes ${CMAKE_SOURCE_DIR}/tools/includes ${CMAKE_BINARY_DIR}/includes.txt)
long_test(check/format ${CMAKE_SOURCE_DIR}/tools/format --check --all)

# A folder named "parts" holds what scripts share.
file(GLOB_RECURSE scripts CONFIGURE_DEPENDS RELATIVE ${CMAKE_SOURCE_DIR} tests/play/*.lua)
list(FILTER scripts EXCLUDE REGEX "/parts/")
foreach(script IN LISTS scripts)
  string(REGEX REPLACE "^tests/(.*)\\.lua$" "\\1" name ${script})
  long_test(${name} play ${script})
  build_for(${name} play)
  # For ./test --courses, a script that picks from a course is there once more, and plays all of it.
  file(STRINGS ${script} picks REGEX "parts/courses\\.lua")
  if(picks)
    string(REPLACE play/ courses/ name ${name})
    add_test(NAME ${name} CONFIGURATIONS courses COMMAND play ${script} WORKING_DIRECTORY ${CMAKE_SOURCE_DIR})
    set_tests_properties(${name} PROPERTIES TIMEOUT ${course_seconds} ENVIRONMENT COURSES=all LABELS courses)
    build_for(${name} play)
  endif()
endforeach()
build_for("play/whole/shared_server;play/whole/two_servers" server)
set_tests_properties(courses/literacy/content PROPERTIES COST 20)  # the longest starts first
