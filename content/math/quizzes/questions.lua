-- Five questions for each level of the mathematics course. Each quiz is a Lua function, whose parameter is the object
-- or animal that the level counts. It may have one question with lines and one about sorting.
local items, ask = use "math/quizzes/items", use "math/quizzes/ask"
local count, numeral, label, frames, plus, minus = items.count, items.numeral, items.label, items.frames, items.plus,
items.minus
local figure, picture, sized, solid, clock, row = items.shape, items.thing, items.sized, items.solid, items.clock,
items.row
local red, blue, green, yellow = items.red, items.blue, items.green, items.yellow
local choose, upDown, every, join, sort, most, least = ask.choose, ask.upDown, ask.every, ask.join, ask.sort, ask.most,
ask.least

local function each(values, make)
  local made = {}
  for i, value in ipairs(values) do made[i] = make(value, i) end
  return made
end
local function of(make, first) return function(value) return make(first, value) end end

local assorted = { "strawberry", "star", "tropical-fish", "balloon", "baby-chick", "tulip" }
local function groups(numbers) return each(numbers, function(n, i) return count(assorted[i], n) end) end
local function sums(make, list) return each(list, function(two) return make(two[1], two[2]) end) end
-- `size` consecutive numerals that include n; its place among them depends on n.
local function near(n, size)
  local first, list = math.max(n - n % size, n == 0 and 0 or 1), {}
  for i = 1, size do list[i] = numeral(first + i - 1) end
  return list
end

-- Questions about numbers
local function howMany(shown, say, offered)
  return choose(say or "数[shu3]一数[shu3]，一共有几个？", offered or near(shown.value, 3), shown.value, shown)
end
local function findCount(name, n, numbers) return choose(("哪张图里有%d个？"):format(n), each(numbers, of(count, name)), n) end
-- The question has the number in Chinese characters, since a digit would show the answer.
local function findNumeral(n, numbers) return choose(chineseNumber(n) .. "是哪个数字？", each(numbers, numeral), n) end
local function allWith(n, numbers) return every(("把有%d个的图都[dou1]选出来。"):format(n), groups(numbers), n) end
local function joinCounts(list) return join("数[shu3]一数[shu3]，和数字连起来。", list, numeral) end
local function sortCounts(a, b, numbers)
  return sort(("%d个的放左边，%d个的放右边。"):format(a, b), groups(numbers), a, { numeral(a), numeral(b) })
end
local function compare(a, b)
  local sign = a > b and ">" or a < b and "<" or "="
  return choose(("比一比%d和%d，问号里填什么？"):format(a, b), each({ ">", "=", "<" }, function(s) return label(s) end), sign,
    label(("%d ? %d"):format(a, b)))
end
local function nth(n, names)
  local list = each(names, function(name) return picture(name) end)
  return choose(("从左边数[shu3]，第%s个是谁？"):format(({ "一", "二", "三", "四", "五" })[n]),
    { list[n], list[n % #list + 1], list[(n + 2) % #list + 1] }, names[n], row(list))
end

-- Questions about sums
local function add(name, a, b)
  return choose(("%d+%d等于几？"):format(a, b), near(a + b, 3), a + b,
    row({ count(name, a), label "+", count(name, b) }, { 3, 1, 3 }))
end
local function takeAway(name, a, b)
  return howMany(count(name, a, b), ("有%d个，拿走%d个，还[hai2]剩几个？"):format(a, b))
end
local function reckon(sum, words) return choose(words .. "等于几？", near(sum.value, 4), sum.value, sum) end
local function reckonPlus(a, b) return reckon(plus(a, b), a .. "+" .. b) end
local function reckonMinus(a, b) return reckon(minus(a, b), a .. "-" .. b) end
local function missingPart(whole, part, shown)
  return choose(("%d和几合起来是%d？"):format(part, whole), near(whole - part, 3), function(n) return part + n == whole end,
    shown)
end
local function allMaking(n, list) return every(("把等于%d的都[dou1]选出来。"):format(n), list, n) end
local function joinSums(list) return join("算一算，和答案连起来。", list, numeral) end
local function sortSums(a, b, list)
  return sort(("等于%d的放左边，等于%d的放右边。"):format(a, b), list, a, { numeral(a), numeral(b) })
end
local function joinParts(whole, parts)
  return join(("把合起来是%d的两个数[shu4]连起来。"):format(whole), each(parts, numeral), function(n) return label(whole - n, n) end)
end

-- Questions about things and shapes
local kinds = {
  fruit = { "red-apple", "banana", "grapes", "watermelon" },
  animal = { "dog-face", "cat-face", "rabbit-face", "pig-face" },
  vehicle = { "bus", "automobile", "airplane", "bicycle" }, clothes = { "t-shirt", "jeans", "dress", "socks" },
  ball = { "basketball", "soccer-ball", "volleyball" }, cube = { "game-die", "package", "ice" },
  cylinder = { "canned-food", "oil-drum", "drum" },
}
local function kind(name, index) return picture(kinds[name][index], name) end
local function mixed(a, b) return { kind(a, 1), kind(b, 1), kind(b, 2), kind(a, 2), kind(b, 3), kind(a, 3) } end
local function figures(names)
  return each(names, function(name, i) return figure(name, ({ red, blue, yellow, green })[i % 4 + 1],
      i > 4 and 15 or 0) end)
end
local function itself(name) return picture(name) end
local function nextIn(unit, length, other)
  local list, offered, seen = {}, { other and picture(other) }, {}
  for i = 1, length do list[i] = picture(unit[(i - 1) % #unit + 1]) end
  for _, name in ipairs(unit) do
    if not seen[name] then offered[#offered + 1] = picture(name) end
    seen[name] = true
  end
  list[#list + 1] = label "?"
  return choose("找规律，下一个是什么？", offered, unit[length % #unit + 1], row(list))
end
local function weigh(heavy, light, isHeavyLeft, asksHeavy)
  local seesaw = items.seesaw(heavy, light, isHeavyLeft)
  return choose(asksHeavy and "看看跷跷板，哪个重[zhong4]？" or "看看跷跷板，哪个轻？", { picture(heavy), picture(light) },
    function(name) return (name == seesaw.value) == asksHeavy end, seesaw)
end
local function joinedFrom(name)
  return choose("这两块能拼成哪个图形？", figures { "circle", "square", "triangle", "rectangle" }, name, items.halves(name))
end
local sides = { "11 10 10 11", "10 11 11 10", "10 10 11 11", "11 11 10 10", "10 11 10 11", "11 10 11 10" }
local function folded(a, b) return items.folded(sides[a], sides[b]) end
local function hour(h) return label(h .. ":00", h) end
local function hourName(h) return h == 2 and "两" or h end
local function findClock(h, hours) return choose(("哪个钟是%s点？"):format(hourName(h)), each(hours, clock), h) end
local function inGraph(say, lines, fits)
  return choose(say, each(lines, function(entry) return picture(entry[1], entry[2]) end), fits, items.graph(lines))
end
local function isOdd(n) return n % 2 == 1 end
local function isEven(n) return n % 2 == 0 end

local More, Fewer = "哪一个里面的东西多？", "哪一个里面的东西少[shao3]？"
local fruits = { { "red-apple", 5 }, { "banana", 2 }, { "grapes", 4 } }
local pets = { { "dog-face", 3 }, { "cat-face", 6 }, { "rabbit-face", 4 } }
local queue = { "rabbit-face", "panda", "frog", "pig-face", "tiger-face" }

return {
  function(t) return {
    findCount(t, 2, { 1, 2, 3 }), howMany(count(t, 3), nil, each({ 1, 2, 3 }, numeral)), findCount("star", 1, { 1, 3 }),
    allWith(3, { 3, 1, 2, 3, 1, 3 }),
    sortCounts(1, 2, { 2, 1, 1, 2, 1, 2 }) } end,
  function(t) return {
    findCount(t, 4, { 3, 4, 5 }), howMany(count(t, 5)), findNumeral(4, { 2, 5, 4, 3 }),
    joinCounts(groups { 1, 2, 3, 4, 5 }),
    allWith(5, { 4, 5, 3, 5, 2, 4 }) } end,
  function(t) return {
    choose("哪个大？", { sized(t, 1), sized(t, 0.5) }, most),
    upDown("哪个小？", { sized("bear", 1), sized("bear", 0.5) }, least),
    choose("哪个最大？", each({ 0.4, 0.7, 1 }, of(sized, "watermelon")), most),
    choose("哪个最小？", each({ 0.8, 0.35, 1, 0.6 }, of(sized, "balloon")), least),
    sort("大的放左边，小的放右边。", each({ 0.5, 1, 1, 0.5, 1, 0.5 }, of(sized, "star")), most,
      { sized("star", 1), sized("star", 0.5) }) } end,
  function() return {
    choose("哪个是圆形？", figures { "circle", "triangle", "square" }, "circle"),
    choose("哪个是正方形？", figures { "triangle", "circle", "square", "circle" }, "square"),
    choose("它是什么形状？", figures { "circle", "triangle", "square" }, "circle", picture "cookie"),
    every("把三角形都[dou1]选出来。", figures { "triangle", "square", "circle", "triangle", "square", "triangle" }, "triangle"),
    sort("圆形放左边，正方形放右边。", figures { "square", "circle", "square", "circle", "circle", "square" }, "circle",
      figures { "circle", "square" }) } end,
  function(t) return {
    choose(More, each({ 2, 5 }, of(count, t)), most), upDown(Fewer, each({ 4, 2 }, of(count, "strawberry")), least),
    choose("哪个和上面的一样多？", groups { 3, 4, 5 }, 4, count(t, 4)), choose("哪张图里的东西最多？", groups { 2, 3, 5, 1 }, most),
    join("把一样多的连起来。", groups { 2, 1, 4, 3, 5 }, of(count, "blue-circle")) } end,
  function() return {
    choose("哪个是水果？", { kind("fruit", 1), kind("animal", 1), kind("vehicle", 1) }, "fruit"),
    choose("哪个不是动物？", { kind("animal", 2), kind("animal", 3), kind("clothes", 1), kind("animal", 4) },
      function(name) return name ~= "animal" end),
    choose("哪个和上面的是一类？", { kind("vehicle", 4), kind("fruit", 4), kind("clothes", 3) }, "vehicle",
      row { kind("vehicle", 1), kind("vehicle", 2), kind("vehicle", 3) }),
    every("把能穿的都[dou1]选出来。", mixed("clothes", "vehicle"), "clothes"),
    sort("水果放左边，动物放右边。", mixed("fruit", "animal"), "fruit", { kind("fruit", 4), kind("animal", 4) }) } end,
  function()
    local where = { "above", "below", "inside" }
    return {
      upDown("点一点上面的小动物。", { picture("bird", "above"), picture("turtle", "below") }, "above"),
      choose("哪只小猫在盒子里面？", each(where, of(items.placed, "cat-face")), "inside"),
      upDown("点一点下面的东西。", { picture("balloon", "above"), picture("automobile", "below") }, "below"),
      choose("哪个球在盒子下面？", each(where, of(items.placed, "basketball")), "below"),
      every("把在盒子上面的都[dou1]选出来。", each({ 1, 3, 2, 2, 1, 1 },
          function(n, i) return items.placed(assorted[i], where[n]) end),
        "above") } end,
  function(t) return {
    howMany(count(t, 7)), findCount(t, 9, { 6, 8, 9 }), findNumeral(8, { 6, 8, 9, 7 }),
    joinCounts(each({ 6, 8, 7, 10, 9 }, frames)),
    allWith(6, { 6, 7, 6, 8, 5, 6 }) } end,
  function() return {
    upDown("哪支铅笔长[chang2]？", each({ 5, 10 }, items.pencil), most), choose("哪座塔高？", each({ 3, 6 }, items.tower), most),
    choose("哪支铅笔最短？", each({ 4, 7, 10 }, items.pencil), least),
    choose("哪座塔最矮？", each({ 5, 2, 7, 4 }, items.tower), least),
    join("把一样高的塔连起来。", each({ 1, 4, 2, 7, 5 }, items.tower), items.tower) } end,
  function() return {
    nextIn({ "red-apple", "banana" }, 5), nextIn({ "sun", "crescent-moon" }, 6, "star"),
    nextIn({ "red-circle", "red-circle", "blue-square" }, 8, "green-heart"),
    nextIn({ "dog-face", "cat-face", "frog" }, 7),
    nextIn({ "tulip", "sunflower", "four-leaf-clover" }, 6, "mushroom") } end,
  function(t) return {
    choose("哪张图里一个也没有？", each({ 0, 1, 2 }, of(count, t)), 0), findNumeral(0, { 6, 9, 8, 0 }),
    howMany(count(t, 0), "盘子里有几个水果？"),
    takeAway("cookie", 3, 3), joinCounts(groups { 2, 0, 1, 4, 3 }) } end,
  function() return {
    nth(1, queue), nth(3, queue), nth(5, assorted),
    nth(2, { "bus", "automobile", "bicycle", "tractor", "fire-engine" }),
    nth(4, { "grapes", "banana", "red-apple", "watermelon", "strawberry" }) } end,
  function() return {
    choose("哪个箭头指向左边？", each({ "left", "right" }, items.arrow), "left"),
    choose("哪个箭头指向右边？", each({ "up", "right", "left", "down" }, items.arrow), "right"),
    choose("哪只小猫在盒子的左边？", each({ "left", "right", "above" }, of(items.placed, "cat-face")), "left"),
    choose("熊猫的右边是谁？", each({ queue[1], queue[3] }, itself), queue[3],
      row(each({ table.unpack(queue, 1, 3) }, itself))),
    sort("向左的放左边，向右的放右边。", each({ "right", "left", "right", "right", "left", "left" }, items.arrow), "left",
      each({ "left", "right" }, items.arrow)) } end,
  function() return {
    compare(5, 3), compare(2, 6), compare(4, 4),
    every("把比5大的数[shu4]都[dou1]选出来。", each({ 7, 2, 5, 9, 4, 6 }, numeral), function(n) return n > 5 end),
    sort("比6小的放左边，比6大的放右边。", each({ 8, 1, 10, 5, 3, 7 }, numeral), function(n) return n < 6 end,
      { label "<6", label ">6" }) } end,
  function(t) return {
    missingPart(5, 2, count(t, 2)), missingPart(5, 4, count(t, 4)), missingPart(5, 1, count("star", 1)),
    allMaking(5, sums(plus, { { 2, 3 }, { 1, 3 }, { 4, 1 }, { 2, 2 }, { 3, 2 }, { 1, 2 } })),
    joinParts(5, { 1, 3, 2, 5, 4 }) } end,
  function(t) return {
    add(t, 1, 2), add("star", 2, 2), reckonPlus(3, 2),
    joinSums(sums(plus, { { 1, 1 }, { 2, 1 }, { 1, 0 }, { 4, 1 }, { 1, 3 } })),
    sortSums(4, 5, sums(plus, { { 2, 3 }, { 2, 2 }, { 1, 4 }, { 3, 1 }, { 1, 3 }, { 3, 2 } })) } end,
  function(t) return {
    takeAway(t, 3, 1), takeAway("balloon", 5, 2), reckonMinus(4, 3),
    allMaking(2, sums(minus, { { 5, 3 }, { 4, 1 }, { 3, 1 }, { 5, 4 }, { 3, 2 }, { 4, 2 } })),
    joinSums(sums(minus, { { 5, 1 }, { 3, 3 }, { 4, 2 }, { 2, 1 }, { 5, 2 } })) } end,
  function() return {
    joinedFrom "circle", choose("哪两块能拼成正方形？", each({ "square", "circle" }, items.halves), "square"),
    joinedFrom "rectangle",
    choose("哪两块能拼成三角形？", each({ "triangle", "circle", "rectangle" }, items.halves), "triangle"),
    upDown("哪两块能拼成圆形？", each({ "rectangle", "circle" }, items.halves), "circle") } end,
  function() return {
    weigh("elephant", "rabbit", true, true), weigh("watermelon", "strawberry", false, false),
    upDown("哪个轻？", { picture("feather", 0.001), picture("rock", 20) }, least),  -- weights in kilograms
    choose("哪个最重[zhong4]？", { picture("mouse", 0.02), picture("dog", 15), picture("elephant", 4000) }, most),
    sort("重[zhong4]的放左边，轻的放右边。", { picture("leaf-fluttering-in-wind", 0.001), picture("bus", 12000),
        picture("feather", 0.001),
      picture("elephant", 4000), picture("tractor", 3000), picture("balloon", 0.003) },
    function(weight) return weight > 1 end,
      { label "重", label "轻" }) } end,
  function() return {
    missingPart(10, 7, frames(7)), missingPart(10, 4, frames(4)), missingPart(10, 9, frames(9)),
    joinParts(10, { 1, 3, 2, 5, 4 }),
    allMaking(10, sums(plus, { { 5, 4 }, { 6, 4 }, { 2, 8 }, { 3, 6 }, { 5, 5 }, { 7, 2 } })) } end,
  function(t) return {
    add(t, 4, 3), add("star", 5, 4), reckonPlus(6, 2),
    joinSums(sums(plus, { { 3, 3 }, { 5, 3 }, { 2, 5 }, { 7, 3 }, { 8, 1 } })),
    sortSums(8, 9, sums(plus, { { 4, 4 }, { 6, 3 }, { 7, 2 }, { 3, 5 }, { 4, 5 }, { 7, 1 } })) } end,
  function(t) return {
    takeAway(t, 8, 3), takeAway("cookie", 10, 4), reckonMinus(9, 2),
    joinSums(sums(minus, { { 7, 5 }, { 10, 2 }, { 9, 5 }, { 8, 2 }, { 6, 3 } })),
    sortSums(3, 4, sums(minus, { { 8, 4 }, { 7, 4 }, { 9, 6 }, { 10, 6 }, { 8, 5 }, { 6, 2 } })) } end,
  function() return {
    choose("哪个是球？", each({ "ball", "cube", "cylinder" }, solid), "ball"),
    choose("哪个是圆柱？", each({ "cone", "cube", "cylinder", "ball" }, solid), "cylinder"),
    choose("它是什么形状？", each({ "ball", "cube", "cylinder" }, solid), "cube", kind("cube", 1)),
    every("把像圆柱的都[dou1]选出来。", mixed("cylinder", "ball"), "cylinder"),
    sort("像球的放左边，像正方体的放右边。", mixed("ball", "cube"), "ball", { solid "ball", solid "cube" }) } end,
  function() return {
    howMany(frames(13)), choose("哪张图里有16个点？", each({ 14, 16, 19 }, frames), 16), findNumeral(18, { 16, 13, 18, 19 }),
    joinCounts(each({ 11, 15, 12, 20, 17 }, frames)),
    choose("哪个数[shu4]最大？", each({ 12, 19, 15, 9 }, numeral), most) } end,
  function() return {
    choose("哪张图里的东西是双数[shu4]？", each({ 3, 4 }, of(count, "star")), isEven),
    choose("哪个是单[dan1]数[shu4]？", each({ 2, 6, 7, 8 }, numeral), isOdd),
    choose("哪个是双数[shu4]？", each({ 5, 9, 10 }, numeral), isEven),
    every("把单[dan1]数[shu4]都[dou1]选出来。", each({ 4, 1, 9, 6, 2, 5 }, numeral), isOdd),
    sort("单[dan1]数[shu4]放左边，双数[shu4]放右边。", each({ 8, 3, 7, 2, 11, 12 }, numeral), isOdd,
      { label "1 3 5", label "2 4 6" }) } end,
  function() return {
    choose("哪个图形两边对称[chen4]？", { folded(1, 1), folded(2, 3) }, true),
    choose("哪个图形两边对称[chen4]？", { folded(3, 4), folded(2, 2), folded(5, 1) }, true),
    choose("哪个图形两边不对称[chen4]？", { folded(3, 3), folded(5, 6), folded(4, 4), folded(1, 1) }, false),
    upDown("哪个图形两边不对称[chen4]？", { folded(1, 2), folded(6, 6) }, false),
    every("把对称[chen4]的图形都[dou1]选出来。",
      { folded(4, 3), folded(5, 5), folded(2, 2), folded(6, 2), folded(3, 3), folded(1, 4) },
      true) } end,
  function() return {
    findClock(3, { 3, 9 }), findClock(7, { 5, 7, 12 }), choose("现在是几点？", each({ 6, 9, 12 }, hour), 9, clock(9)),
    findClock(12, { 6, 1, 12, 10 }), join("把钟和时间连起来。", each({ 1, 6, 4, 11, 8 }, clock), hour) } end,
  function() return {
    missingPart(10, 8, frames(8)),
    choose("9+4等于几？", near(9 + 4, 3), 9 + 4, row({ frames(9), label "+", frames(4) }, { 3, 1, 3 })),
    reckonPlus(8, 7), joinSums(sums(plus, { { 9, 2 }, { 8, 6 }, { 7, 5 }, { 9, 9 }, { 8, 8 } })),
    sortSums(12, 13, sums(plus, { { 9, 4 }, { 9, 3 }, { 8, 4 }, { 7, 6 }, { 6, 6 }, { 8, 5 } })) } end,
  function(t) return {
    takeAway(t, 12, 2), reckonMinus(15, 5), reckonMinus(13, 9),
    allMaking(8, sums(minus, { { 12, 4 }, { 14, 5 }, { 17, 9 }, { 11, 4 }, { 16, 8 }, { 15, 9 } })),
    joinSums(sums(minus, { { 11, 9 }, { 18, 3 }, { 14, 7 }, { 20, 10 }, { 13, 8 } })) } end,
  function() return {
    inGraph("看图，哪种[zhong3]水果最多？", fruits, most), inGraph("看图，哪种[zhong3]动物最少[shao3]？", pets, least),
    choose("看图，苹果有几个？", near(fruits[1][2], 4), fruits[1][2], items.graph(fruits)),
    inGraph("看图，哪种[zhong3]动物有4个？", pets, 4),
    choose("看图，苹果比香蕉多几个？", near(fruits[1][2] - fruits[2][2], 3), fruits[1][2] - fruits[2][2],
      items.graph(fruits)) } end,
}
