-- The exercises of the mathematics course. Each function makes a task (see tasks.lua) from a few numbers or names; the
-- task's text, drawings and answer are all worked out from them.
local draw, tasks = use "math/drawings", use "math/tasks"
local card, numeral = tasks.card, tasks.numeral
local exercises = {}

-- Each thing's picture, its Chinese name, and the measure word with which it is counted.
local things = {
  duck = { "duck", "小鸭", "只[zhi1]" }, rabbit = { "rabbit", "小兔", "只[zhi1]" }, bird = { "bird", "小鸟", "只[zhi1]" },
  chick = { "front-facing-baby-chick", "小鸡", "只[zhi1]" }, cat = { "cat", "小猫", "只[zhi1]" },
  dog = { "dog-face", "小狗", "只[zhi1]" }, butterfly = { "butterfly", "蝴蝶", "只[zhi1]" }, fish = { "fish", "小鱼", "条" },
  apple = { "red-apple", "苹果", "个" }, pear = { "pear", "梨", "个" }, banana = { "banana", "香蕉", "根" },
  strawberry = { "strawberry", "草莓", "颗" }, carrot = { "carrot", "胡萝卜", "根" }, cookie = { "cookie", "饼干", "块" },
  star = { "star", "星星", "颗" }, balloon = { "balloon", "气球", "个" }, flower = { "tulip", "小花", "朵" },
  car = { "automobile", "汽车", "辆" }, rocket = { "rocket", "火箭", "枚" }, ball = { "soccer-ball", "足球", "个" },
  feather = { "feather", "羽毛", grams = 1 }, melon = { "watermelon", "西瓜", grams = 4000 },
  pig = { "pig", "小猪", grams = 40000 }, elephant = { "elephant", "大象", grams = 4000000 },
}
things.strawberry.grams, things.apple.grams = 15, 200
exercises.things = things

local function pictureOf(name) return things[name][1] end
local function nounOf(name) return things[name][2] end
-- The text for some things, such as "3只小鸭", or "几只小鸭" in a question.
local function amount(name, count) return count .. things[name][3] .. nounOf(name) end
local function one(name, value) return card(value or name, draw.one(pictureOf(name))) end
local function heap(name, count, value) return card(value or count, draw.many(pictureOf(name), count)) end

local function each(list, make)
  local made = {}
  for i, member in ipairs(list) do made[i] = make(member, i) end
  return made
end
local function join(first, second) return table.move(second, 1, #second, #first + 1, first) end
local function times(count, member)
  local list = {}
  for i = 1, count do list[i] = member end
  return list
end
-- Three neighbouring numbers that include the given one. Levels introduce the numbers up to 3, to 5 and to 10, and no
-- card shows a number that is introduced later.
local function around(number)
  local first = number == 0 and 0 or math.max(1, number - number % 3)
  for _, last in ipairs { 10, 5, 3 } do
    if number <= last then first = math.min(first, last - 2) end
  end
  return { first, first + 1, first + 2 }
end
local function numerals(list) return each(list, function(number) return numeral(number) end) end
local paints = { draw.red, draw.blue, draw.yellow, draw.green, draw.purple }
local function paint(i) return paints[(i - 1) % #paints + 1] end

local function askNumber(task)
  task.cards = numerals(around(task.wanted))
  return tasks.choose(task)
end

-- A task whose answer is the card with the largest or smallest value.
local function extreme(say, answer, cards, isSmallest)
  local values = each(cards, function(member) return member.value end)
  return tasks.choose { say = say, answer = answer, cards = cards,
    wanted = (isSmallest and math.min or math.max)(table.unpack(values)) }
end

---- Tasks about numbers ----

function exercises.count(name, count, other, others)
  local cards = join(times(count, one(name)), other and times(others, one(other)) or {})
  return tasks.count { say = "点一点，有" .. amount(name, "几") .. "？", answer = "一共" .. amount(name, "%d") .. "。",
    cards = cards, wanted = name }
end

function exercises.howMany(name, count)
  return askNumber { say = (count == 0 and "盘子里有" or "这里有") .. amount(name, "几") .. "？", wanted = count,
    answer = count == 0 and "一个也没有，就是0。" or "有" .. amount(name, count) .. "。",
    stem = draw.line(pictureOf(name), count) }
end

function exercises.which(name, count)
  local say, answer = "哪里有" .. amount(name, count) .. "？", "这是" .. amount(name, count) .. "。"
  if count == 0 then say, answer = "哪里" .. amount(name, "一") .. "也没有？", "一个也没有，就是0。" end
  return tasks.choose { say = say, answer = answer,
    wanted = count, cards = each(around(count), function(number) return heap(name, number) end) }
end

function exercises.match(first, second, ...)
  local cards = {}
  for _, count in ipairs { ... } do join(cards, { heap(first, count), heap(second, count) }) end
  return tasks.sort { say = "有几个，就送到几的家。", answer = "都送对啦！", groups = numerals { ... }, cards = cards }
end

function exercises.fill(name, count)
  return tasks.frame { say = "请放" .. amount(name, count) .. "，再点对勾。", answer = "正好" .. amount(name, count) .. "。",
    thing = pictureOf(name), goal = count, formula = tostring(count) }
end

function exercises.rising(...)
  return tasks.order { say = "从小到大排一排。", answer = "越来越大。", cards = numerals { ... } }
end
function exercises.falling(...)
  return tasks.order { say = "从大到小排一排。", answer = "越来越小。", cards = numerals { ... }, falls = true }
end
function exercises.growing(name, ...)
  return tasks.order { say = "从少到多排一排。", answer = "越来越多。",
    cards = each({ ... }, function(count) return heap(name, count) end) }
end

function exercises.most(name, word, ...)
  return extreme("哪里的" .. nounOf(name) .. "最" .. word .. "？", "这里的最" .. word .. "。",
    each({ ... }, function(count) return heap(name, count) end), word == "少")
end

function exercises.asMany(name, other, count)
  return tasks.choose { say = "哪里的" .. nounOf(other) .. "和" .. nounOf(name) .. "一样多？", wanted = count,
    answer = "都是" .. count .. "个，一样多。", stem = draw.line(pictureOf(name), count),
    cards = each(around(count), function(number) return heap(other, number) end) }
end

local queue = { "rabbit", "cat", "dog", "duck", "chick" }
local function queued(first) return each(queue, function(_, i) return queue[(first + i - 2) % #queue + 1] end) end

function exercises.nth(first, place)
  local names = queued(first)
  local cards = each(names, function(name, i) return one(name, i) end)
  cards[1].drawing = cards[1].drawing .. thing("triangular-flag", -70, -70, 56)
  return tasks.choose { say = "从小旗开始，谁排第" .. place .. "？", answer = nounOf(names[place]) .. "排第" .. place .. "。",
    cards = cards, wanted = place, keepsOrder = true }
end

function exercises.placeOf(first, place)
  local names = queued(first)
  local cards = each(names, function(name) return draw.one(pictureOf(name)) end)
  return askNumber { say = "从小旗开始，" .. nounOf(names[place]) .. "排第几？", wanted = place,
    answer = nounOf(names[place]) .. "排第" .. place .. "。",
    stem = draw.row(join({ draw.one("triangular-flag", .7) }, cards)) }
end

local function signOf(a, b) return a > b and ">" or a < b and "<" or "=" end

function exercises.compare(name, a, b)
  return tasks.choose { say = ("%d和%d，中间放哪个符号？"):format(a, b), answer = a .. signOf(a, b) .. b .. "。",
    formula = a .. " ? " .. b, cards = numerals { ">", "=", "<" }, wanted = signOf(a, b), keepsOrder = true,
    stem = draw.row { draw.many(pictureOf(name), a), draw.gap, draw.many(pictureOf(name), b) } }
end

function exercises.against(middle, ...)
  return tasks.sort { say = ("比%d小，还是比%d大？分一分。"):format(middle, middle), answer = "都分对啦！",
    groups = { numeral("<", "< " .. middle), numeral(">", "> " .. middle) },
    cards = each({ ... }, function(number) return numeral(signOf(number, middle), number) end) }
end

function exercises.teen(count)
  return askNumber { say = "一个十和几个一，一共是几？", answer = ("10和%d，合起来是%d。"):format(count - 10, count),
    wanted = count, stem = at(-190, 0, draw.frame(10), 1.8) .. at(190, 0, draw.frame(0, count - 10), 1.8) }
end

local function parity(number) return number % 2 == 1 and "单数" or "双数" end

function exercises.oddOrEven(name, word, ...)
  return tasks.choose { say = "哪里的" .. nounOf(name) .. "是" .. word .. "？", wanted = word,
    answer = word == "单数" and "多出一个，是单数。" or "正好成对，是双数。",
    cards = each({ ... }, function(count) return card(parity(count), draw.paired(pictureOf(name), count)) end) }
end
function exercises.parities(...)
  return tasks.sort { say = "单数和双数，分一分。", answer = "都分对啦！",
    groups = { card("单数", at(0, -26, draw.paired("star", 3), .8) .. draw.words("单数", 52, 0, 70)),
      card("双数", at(0, -26, draw.paired("star", 4), .8) .. draw.words("双数", 52, 0, 70)) },
    cards = each({ ... }, function(number) return numeral(parity(number), number) end) }
end
function exercises.allOf(word, ...)
  return tasks.count { say = "找出所有的" .. word .. "。", answer = "找到了%d个。", wanted = word,
    cards = each({ ... }, function(number) return numeral(parity(number), number) end) }
end

---- Tasks about sums ----

function exercises.part(name, whole, first)
  return askNumber { say = ("%d可以分成%d和几？"):format(whole, first), wanted = whole - first,
    answer = ("%d可以分成%d和%d。"):format(whole, first, whole - first),
    stem = draw.row { draw.many(pictureOf(name), first), draw.bond(whole, first, "?"),
      draw.many(pictureOf(name), whole - first) } }
end

function exercises.complete(name, whole, first)
  return tasks.frame { say = ("已经有%d个，添到%d个，再点对勾。"):format(first, whole), thing = pictureOf(name),
    answer = ("%d和%d合成%d。"):format(first, whole - first, whole), start = first, goal = whole,
    formula = ("%d + ? = %d"):format(first, whole) }
end

function exercises.partners(whole, ...)
  return tasks.sort { say = ("谁和谁能合成%d？送一送。"):format(whole), answer = ("合起来都是%d。"):format(whole),
    groups = each({ ... }, function(first) return card(whole - first, draw.bond(whole, first, "?")) end),
    cards = each({ ... }, function(first) return numeral(whole - first) end) }
end

-- Writes "a + b", or "a - b" for a negative `b`.
local function term(a, b, space) return table.concat({ a, b < 0 and "-" or "+", math.abs(b) }, space) end
local function solved(a, b) return term(a, b) .. "=" .. a + b .. "。" end

function exercises.sum(name, a, b)
  local picture = pictureOf(name)
  return askNumber { say = term(a, b) .. "等于几？", answer = solved(a, b), wanted = a + b,
    formula = term(a, b, " ") .. " = ?",
    stem = b < 0 and draw.line(picture, a, -b) or draw.row { draw.many(picture, a), draw.words "+",
      draw.many(picture, b) } }
end

function exercises.act(name, a, b)
  return tasks.frame { say = ("有%s，%s%d%s，再点对勾。"):format(amount(name, a), b < 0 and "拿走" or "添上", math.abs(b),
    things[name][3]), answer = solved(a, b), thing = pictureOf(name), start = a, goal = a + b,
    formula = term(a, b, " ") .. " = ?" }
end

function exercises.results(...)
  local groups, known = {}, {}
  local cards = each({ ... }, function(pair)
    local result = pair[1] + pair[2]
    if not known[result] then groups[#groups + 1] = numeral(result) end
    known[result] = true
    return numeral(result, term(pair[1], pair[2]))
  end)
  return tasks.sort { say = "算一算，等于几就送到几的家。", answer = "都算对啦！", groups = groups, cards = cards }
end

function exercises.byResult(...)
  return tasks.order { say = "算一算，从小到大排一排。", answer = "都算对啦！",
    cards = each({ ... }, function(pair) return numeral(pair[1] + pair[2], term(pair[1], pair[2])) end) }
end

---- Tasks about sizes, kinds and patterns ----

-- For each measure, such as length: the words for much and little of it ("long", "short"), and a function that draws
-- its sizes from 1 to 5.
local measures = {
  { "大", "小", function(name, size) return draw.one(pictureOf(name), .18 + size * .18) end },
  { "长[chang2]", "短", function(_, size) return draw.pencil(size, paint(size)) end, noun = "铅笔" },
  { "高", "矮", function(_, size) return draw.tower(size, paint(size + 1)) end, noun = "积木" },
}
local function measureOf(word)
  for _, measure in ipairs(measures) do
    for i = 1, 2 do
      if plainText(measure[i]) == word then return measure, measure[i], measure[3 - i], i == 2 end
    end
  end
end
local function sized(measure, name, sizes)
  return each(sizes, function(size) return card(size, measure[3](name, size)) end)
end

function exercises.size(name, word, ...)
  local measure, spoken, _, isLittle = measureOf(word)
  local noun = measure.noun or nounOf(name)
  return extreme("找出最" .. spoken .. "的" .. noun .. "。", "这个最" .. spoken .. "。", sized(measure, name, { ... }), isLittle)
end

function exercises.bySize(name, word, ...)
  local measure, from, to, isLittle = measureOf(word)
  return tasks.order { say = "从" .. from .. "到" .. to .. "排一排。", answer = "越来越" .. to .. "。",
    cards = sized(measure, name, { ... }), falls = not isLittle }
end

function exercises.bigAndSmall(...)
  local cards = {}
  for _, name in ipairs { ... } do join(cards, sized(measures[1], name, { 1, 5 })) end
  return tasks.sort { say = "大的放一起，小的放一起。", answer = "都分对啦！", cards = cards,
    groups = { card(5, circle(0, 0, 90, draw.purple) .. draw.words("大", 110, 0, 0, white)),
      card(1, circle(0, 0, 38, draw.purple) .. draw.words("小", 46, 0, 0, white)) } }
end

local kinds = {
  ["水果"] = { "red-apple", "banana", "pear", "strawberry", "grapes" },
  ["动物"] = { "cat", "dog-face", "rabbit", "duck", "pig" },
  ["车"] = { "automobile", "bus", "fire-engine", "tractor", "taxi" },
  ["衣服"] = { "t-shirt", "dress", "coat", "jeans", "shorts" },
}
local function ofKind(kind, first, last)
  return each({ table.unpack(kinds[kind], first, last) }, function(name) return card(kind, draw.one(name)) end)
end

function exercises.kinds(first, second)
  return tasks.sort { say = first .. "放一起，" .. second .. "放一起。", answer = "都分对啦！",
    groups = join(ofKind(first, 1, 1), ofKind(second, 1, 1)), cards = join(ofKind(first, 2, 4), ofKind(second, 2, 4)) }
end
function exercises.stranger(kind, other)
  return tasks.choose { say = "哪个不是" .. kind .. "？", answer = "它是" .. other .. "。", wanted = other,
    cards = join(ofKind(kind, 1, 3), ofKind(other, 5, 5)) }
end
function exercises.allOfKind(kind, count, other)
  return tasks.count { say = "找出所有的" .. kind .. "。", answer = "找到了%d个。", wanted = kind,
    cards = join(ofKind(kind, 1, count), ofKind(other, 1, 3)) }
end

-- The child continues a pattern: the given things repeat until `length` are shown, and the next one is the answer.
function exercises.pattern(length, other, ...)
  local unit, shown, cards, known = { ... }, {}, { one(other) }, {}
  for i = 1, length do shown[i] = draw.one(pictureOf(unit[(i - 1) % #unit + 1])) end
  for _, name in ipairs(unit) do
    if not known[name] then cards[#cards + 1] = one(name) end
    known[name] = true
  end
  local wanted = unit[length % #unit + 1]
  return tasks.choose { say = "找规律，下一个是什么？", answer = "下一个是" .. nounOf(wanted) .. "。", cards = cards,
    wanted = wanted, stem = draw.row(join(shown, { draw.gap })) }
end

function exercises.seesaw(word, left, right)
  local isLeftHeavier = things[left].grams > things[right].grams
  local wanted, spoken = (word == "重") == isLeftHeavier and left or right, word == "重" and "重[zhong4]" or word
  return tasks.choose { say = "看看跷跷板，谁更" .. spoken .. "？", answer = nounOf(wanted) .. "更" .. spoken .. "。",
    stem = draw.seesaw(pictureOf(left), pictureOf(right), isLeftHeavier), cards = { one(left), one(right) },
    wanted = wanted, keepsOrder = true }
end
local function weighed(names) return each(names, function(name) return one(name, things[name].grams) end) end
function exercises.weight(word, ...)
  local spoken = word == "重" and "重[zhong4]" or word
  return extreme("想一想，谁最" .. spoken .. "？", "它最" .. spoken .. "。", weighed { ... }, word == "轻")
end
function exercises.byWeight(...)
  return tasks.order { say = "从轻到重[zhong4]排一排。", answer = "越来越重[zhong4]。", cards = weighed { ... } }
end

function exercises.time(hour)
  return tasks.choose { say = "现在是几点？", answer = "现在是" .. hour .. "点。", stem = draw.clock(hour), wanted = hour,
    cards = each({ hour, (hour + 2) % 12 + 1, (hour + 6) % 12 + 1 }, function(at) return numeral(at, at .. ":00") end) }
end
local function clocks(hours) return each(hours, function(hour) return card(hour, draw.clock(hour)) end) end
function exercises.clock(hour, ...)
  return tasks.choose { say = "哪个钟是" .. hour .. "点？", answer = "短针指着" .. hour .. "。", wanted = hour,
    cards = clocks { hour, ... } }
end
function exercises.clocks(...)
  return tasks.sort { say = "是几点，就送到几点的家。", answer = "都送对啦！", cards = clocks { ... },
    groups = each({ ... }, function(hour) return numeral(hour, hour .. ":00") end) }
end
function exercises.morning(...)
  return tasks.order { say = "这些都是上午，从早到晚排一排。", answer = "时间越来越晚。", cards = clocks { ... } }
end

-- A picture graph of rows { name, count }.
local function graphOf(lines)
  return draw.graph(each(lines, function(entry) return { pictureOf(entry[1]), entry[2] } end))
end
function exercises.graphMost(word, ...)
  local task = extreme("看图，什么最" .. word .. "？", "它的一排最" .. (word == "多" and "长[chang2]" or "短") .. "。",
    each({ ... }, function(entry) return one(entry[1], entry[2]) end), word == "少")
  task.stem = graphOf { ... }
  return task
end
function exercises.graphCount(place, ...)
  local name, count = table.unpack((select(place, ...)))
  return askNumber { say = "看图，有" .. amount(name, "几") .. "？", answer = "有" .. amount(name, count) .. "。",
    wanted = count, stem = graphOf { ... } }
end
function exercises.graphMore(first, second)
  local more = first[2] - second[2]
  return askNumber { say = nounOf(first[1]) .. "比" .. nounOf(second[1]) .. "多几个？", answer = "多" .. more .. "个。",
    wanted = more, stem = graphOf { first, second } }
end

---- Tasks about shapes and places ----

local forms = {
  circle = "圆形", triangle = "三角形", square = "正方形", oblong = "长[chang2]方形",
  ball = "球", cube = "正方体", cylinder = "圆柱",
}
local flat, solid = { "circle", "triangle", "square" }, { "ball", "cube", "cylinder" }
local function familyOf(name) return (name == "ball" or name == "cube" or name == "cylinder") and solid or flat end
local function form(name, i)
  local drawn = familyOf(name) == solid and draw.solid or draw.figure
  return card(name, drawn(name, paint(i), 1 - i % 3 * .12))
end

function exercises.form(name, look)
  return tasks.choose { say = "哪个是" .. forms[name] .. "？", answer = "这是" .. forms[name] .. "。", wanted = name,
    cards = each(familyOf(name), function(member, i) return form(member, i + look) end) }
end
function exercises.allForms(name, count)
  local cards = {}
  for _, member in ipairs(familyOf(name)) do
    for _ = 1, member == name and count or 2 do cards[#cards + 1] = form(member, #cards + 1) end
  end
  return tasks.count { say = "找出所有的" .. forms[name] .. "。", answer = "找到了%d个。", cards = cards, wanted = name }
end
function exercises.forms(...)
  local cards = {}
  for i, name in ipairs { ... } do join(cards, { form(name, i), form(name, i + 2) }) end
  return tasks.sort { say = "形状一样的放一起。", answer = "都分对啦！", cards = cards,
    groups = each({ ... }, function(name) return form(name, 15) end) }
end

local likenesses = { circle = "full-moon", triangle = "triangular-ruler", square = "framed-picture",
  ball = "basketball", cube = "ice", cylinder = "canned-food" }
function exercises.likeness(name)
  return tasks.choose { say = "它像什么形状？", answer = "它像" .. forms[name] .. "。", wanted = name,
    stem = draw.one(likenesses[name]), cards = each(familyOf(name), form) }
end

function exercises.joined(name, ...)
  return tasks.choose { say = "这两块能拼成什么？", answer = "拼成了" .. forms[name] .. "。", wanted = name,
    stem = draw.pieces(name, 22), cards = each({ name, ... }, function(member) return form(member, 15) end) }
end
function exercises.piecesOf(name, ...)
  return tasks.choose { say = "哪两块能拼成" .. forms[name] .. "？", answer = "拼成了" .. forms[name] .. "。", wanted = name,
    stem = form(name, 15).drawing,
    cards = each({ name, ... }, function(member) return card(member, draw.pieces(member, 12)) end) }
end
function exercises.joinings(...)
  local cards = {}
  for _, name in ipairs { ... } do
    join(cards, { card(name, draw.pieces(name, 12)),
        card(name, at(0, 0, draw.pieces(name, 12, draw.red, draw.green), 1, 90)) })
  end
  return tasks.sort { say = "能拼成什么，就送到它的家。", answer = "都送对啦！", cards = cards,
    groups = each({ ... }, function(name) return form(name, 15) end) }
end

local places = { above = "桌子上面", below = "桌子下面", inside = "盒子里面" }
local function placed(name, where) return card(where, draw.placed(pictureOf(name), where)) end

function exercises.where(name, where)
  return tasks.choose { say = "找出" .. places[where] .. "的" .. nounOf(name) .. "。", wanted = where,
    answer = nounOf(name) .. "在" .. places[where] .. "。",
    cards = each({ "above", "below", "inside" }, function(place) return placed(name, place) end) }
end
function exercises.allAt(where, ...)
  local cards = {}
  for i, name in ipairs { ... } do
    join(cards, { placed(name, where), placed(name, where == "inside" and "above" or i == 2 and "inside"
      or where == "above" and "below" or "above") })
  end
  return tasks.count { say = "谁在" .. places[where] .. "？都找出来。", answer = "找到了%d个。", cards = cards, wanted = where }
end
function exercises.places(first, second, ...)
  local cards = {}
  for _, where in ipairs { ... } do join(cards, { placed(first, where), placed(second, where) }) end
  return tasks.sort { say = "位置一样的放一起。", answer = "都分对啦！", cards = cards,
    groups = each({ ... }, function(where) return placed("star", where) end) }
end

local sides = { left = "左", right = "右" }
local function arrow(side, i) return card(side, draw.arrow(side, paint(i))) end

function exercises.side(side, ...)
  local names = { ... }
  local wanted = names[side == "left" and 1 or #names]
  return tasks.choose { say = "谁在最" .. sides[side] .. "边？", answer = nounOf(wanted) .. "在最" .. sides[side] .. "边。",
    cards = each(names, function(name) return one(name) end), wanted = wanted, keepsOrder = true }
end
function exercises.arrowsTo(side, ...)
  return tasks.count { say = "找出所有向" .. sides[side] .. "的箭头。", answer = "找到了%d个。", wanted = side,
    cards = each({ ... }, arrow) }
end
function exercises.arrows(...)
  return tasks.sort { say = "向左的放左边，向右的放右边。", answer = "都分对啦！", cards = each({ ... }, arrow),
    groups = { arrow("left", 5), arrow("right", 5) } }
end

function exercises.otherHalf(name, ...)
  return tasks.choose { say = "它的另一半是哪个？", answer = "两边一模[mu2]一样。", wanted = name,
    stem = draw.folded(name, nil, draw.blue),
    cards = each({ name, ... }, function(member) return card(member, draw.folded(nil, member, draw.blue)) end) }
end
-- A card for each figure, which is given as { left half, right half }.
local function folded(figures)
  return each(figures, function(figure, i)
    return card(figure[1] == figure[2], draw.folded(figure[1], figure[2], paint(i)))
  end)
end
function exercises.symmetric(...)
  return tasks.choose { say = "哪个图形是对称的？", answer = "两边一样，是对称的。", wanted = true, cards = folded { ... } }
end
function exercises.allSymmetric(...)
  return tasks.count { say = "找出所有对称的图形。", answer = "找到了%d个。", wanted = true, cards = folded { ... } }
end
function exercises.halves(...)
  return tasks.sort { say = "把每一半送到另一半的家。", answer = "都送对啦！",
    groups = each({ ... }, function(name) return card(name, draw.folded(name, nil, draw.red)) end),
    cards = each({ ... }, function(name) return card(name, draw.folded(nil, name, draw.red)) end) }
end

return exercises
