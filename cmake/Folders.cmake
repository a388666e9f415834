# How folders become libraries and programs. CMakeLists.txt has the list of them.
#
# Most of a file's compile time goes into headers and their templates, so each file starts from one of three
# precompiled headers: that of the engine, of the application, or of the tests.

# Hot code is always optimised. The rest waits for children most of the time and compiles twice as fast without;
# a release (-DCMAKE_BUILD_TYPE=Release) optimises everything.
function(optimize target)
  if(NOT SANITIZE)
    target_compile_options(${target} PRIVATE -O2)
  endif()
endfunction()

add_library(engine_header OBJECT src/engine/core/Common.cpp)
target_precompile_headers(engine_header PRIVATE src/engine/core/Common.h)
optimize(engine_header)

# The inline functions and templates of such a header are compiled once, into its object file.
function(shared_header name stem)
  add_library(${name} OBJECT ${stem}.cpp)
  target_precompile_headers(${name} PRIVATE ${stem}.h)
  if(NOT CMAKE_BUILD_TYPE STREQUAL Release)
    target_compile_options(${name} PRIVATE -fpch-codegen)
    set_source_files_properties(${stem}.cpp PROPERTIES COMPILE_OPTIONS "-Xclang;-building-pch-with-obj")
  endif()
endfunction()
shared_header(application_header src/Precompiled)
shared_header(tests_header tests/Precompiled)

function(hot target)
  optimize(${target})
  target_precompile_headers(${target} REUSE_FROM engine_header)
endfunction()

# folder(NAME [HOT] [AT directory] [USES folders...]): all sources in src/NAME. It may include the folders that it
# uses, and what those may include. Object libraries, since types that register themselves vanish from static ones.
function(folder name)
  cmake_parse_arguments(PARSE_ARGV 1 folder HOT AT USES)
  if(NOT folder_AT)
    set(folder_AT src/${name})
  endif()

  set(allowed ${name})
  foreach(used IN LISTS folder_USES)
    if(NOT DEFINED allowed_${used})
      message(FATAL_ERROR "The folder ${name} may use ${used} only if the line of ${used} comes first in CMakeLists.txt")
    endif()
    list(APPEND allowed ${allowed_${used}})
  endforeach()
  list(REMOVE_DUPLICATES allowed)
  set(allowed_${name} ${allowed} PARENT_SCOPE)
  list(JOIN allowed " " line)
  set(allowed_includes "${allowed_includes}${folder_AT} ${line}\n" PARENT_SCOPE)

  file(GLOB_RECURSE sources CONFIGURE_DEPENDS ${folder_AT}/*.cpp)
  list(FILTER sources EXCLUDE REGEX "/main\\.cpp$|/engine/core/Common\\.cpp$")
  if(NOT sources)
    return()
  endif()
  add_library(${name}_folder OBJECT ${sources})
  if(folder_HOT)
    hot(${name}_folder)
  else()
    target_precompile_headers(${name}_folder REUSE_FROM application_header)
  endif()
  set(objects ${objects} $<TARGET_OBJECTS:${name}_folder> PARENT_SCOPE)
endfunction()

# program(NAME [HEADER precompiled] SOURCES files... OBJECTS objects...). Of equal inline functions the linker keeps
# the first, so the engine's optimised objects come before the program's own.
function(program name)
  cmake_parse_arguments(PARSE_ARGV 1 program "" HEADER "SOURCES;OBJECTS")
  if(NOT program_HEADER)
    set(program_HEADER application_header)
  endif()
  add_library(${name}_sources OBJECT ${program_SOURCES})
  target_precompile_headers(${name}_sources REUSE_FROM ${program_HEADER})
  add_executable(${name} ${program_OBJECTS} $<TARGET_OBJECTS:${name}_sources>)
  add_dependencies(${name} assets)
endfunction()
