file(REMOVE_RECURSE
  "CMakeFiles/assets"
  "content.made"
)

# Per-language clean rules from dependency scanning.
foreach(lang )
  include(CMakeFiles/assets.dir/cmake_clean_${lang}.cmake OPTIONAL)
endforeach()
