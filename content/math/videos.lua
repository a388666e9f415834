-- The list of knowledge videos: the films of the mathematics levels, in the same categories.
local course, films = use "math/course", use "math/films"

for id, name in ipairs(course.categories) do list("math/video/category", { { category_id = id, name = name } }) end
for id, level in ipairs(course) do
  list("math/video/list", { { category_id = level.category, name = level.name, image = address(films[id].image),
    video = address(films[id].film) } })
end
picture("MathTest/no_picture", 240, 135, box(0, 0, 240, 135, 0, "#CFC6F5") .. thing("ringed-planet", 120, 68, 80))
