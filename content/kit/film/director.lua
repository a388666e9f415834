-- Works out the times of everything that moves in a film, and from them what each frame shows.
local props, motions = use "kit/film/props", use "kit/film/motions"
local share, soft = motions.share, motions.soft

local rate = 20
-- The pauses in a shot, in seconds: before the first sentence, between sentences, and after the last one.
local lead, between, rest = .5, .35, .6
local middle, stageWidth, stageHeight = { 640, 320 }, 880, 400
-- Wide screens fill their sides with a mirrored copy of the outermost 140 pixels, so whatever must not appear twice
-- stands further in.
local places = { castle = 290, boat = 236, shell = 190, crab = false }
local function scenery(world, look) return backdrop(world, look, nil, nil, places) end

local function asProp(prop) return type(prop) == "string" and { prop } or prop end

-- Makes one actor for each thing of a shot, or several if the thing has a `count`. Several actors stand in rows of
-- five, or of `columns`.
local function groupOf(prop, usualSize)
  local count = prop.count or 1
  local columns = math.max(1, math.min(count, prop.columns or 5))
  local rowCount = math.max(1, math.ceil(count / columns))
  local size = math.floor(prop.size or math.min(usualSize, stageHeight / rowCount / 1.15,
      count > 1 and 170 or usualSize))
  local drawing, width, writes = props.draw(prop, size)
  local actors = { width = columns * width * 1.1 }
  for i = 0, count - 1 do
    local x, y = (i % columns - (columns - 1) / 2) * width * 1.1, (i // columns - (rowCount - 1) / 2) * size * 1.15
    actors[i + 1] = { prop = prop, drawing = drawing, size = size, writes = writes, x = x, y = y, offset = { x, y },
      name = prop.id or prop.mascot and "mascot" or not writes and props.draw(prop, 100) or nil }
  end
  return actors
end

-- Gives a shot's things their places. Those without a place of their own stand in a row, as large as they fit.
local function cast(shot)
  local groups, total
  for usualSize = 300, 40, -10 do
    groups, total = {}, -40
    for i, prop in ipairs(shot) do
      prop = asProp(prop)
      if prop.mascot then prop = setmetatable({ drawing = "" }, { __index = prop }) end
      groups[i] = groupOf(prop, prop.at and 200 or prop.text and usualSize * .8 or usualSize)
      groups[i].at = prop.at
      if not prop.at then total = total + groups[i].width + 40 end
    end
    if total <= stageWidth then break end
  end
  local actors, left = {}, middle[1] - total / 2
  for _, members in ipairs(groups) do
    local place = members.at or { left + members.width / 2, middle[2] }
    if not members.at then left = left + members.width + 40 end
    for _, actor in ipairs(members) do
      actor.x, actor.y = place[1] + actor.x, place[2] + actor.y
      actors[#actors + 1] = actor
    end
  end
  return actors
end

-- The second in a shot when a word is spoken; a number from 0 to 1 stands for that share of the shot's speech.
local function moment(take, when)
  if type(when) == "number" then return take.start + lead + when * (take.spoken - take.start - lead) end
  for _, said in ipairs(take.lines) do
    local place = said.words:find(when, 1, true)
    if place then return said.from + (said.to - said.from) * utf8.len(said.words, 1,
      place - 1) / utf8.len(said.words) end
  end
  error("a thing waits for a word that its shot does not say: " .. when, 0)
end

-- Finds the same thing in the previous shot; it then stays on the screen and need not appear anew.
local function predecessor(actor, before)
  for _, earlier in ipairs(before and not actor.prop.enter and before.actors or {}) do
    if actor.name and earlier.lastName == actor.name and not earlier.stays and earlier.prop.does ~= "leave" then
      earlier.stays = true
      return earlier
    end
  end
end

-- Sets the times at which an actor appears, moves and leaves. Returns the second at which its motions are over.
local function rehearse(actor, take, before, order)
  local prop = actor.prop
  if prop.enter and not motions.enter[prop.enter] then error("there is no way to enter named " .. prop.enter, 0) end
  if prop.does and not motions.does[prop.does] then error("there is no motion named " .. prop.does, 0) end
  actor.from, actor.lastName = predecessor(actor, before), actor.name
  local acts = prop.does or prop.to or prop.into or actor.writes
  local comes = prop.comes or not acts and prop.when
  actor.comes = actor.from and take.start or comes and moment(take, comes) - .15 or take.start + .2 + math.min(.9,
    order * .12)
  actor.acts = math.max(actor.comes + .45, prop.when and moment(take, prop.when) or prop.into and moment(take, .5) or 0)
  actor.lastX, actor.lastY = actor.x, actor.y
  if prop.to then actor.lastX, actor.lastY = prop.to[1] + actor.offset[1], prop.to[2] + actor.offset[2] end
  if prop.into then
    local into = asProp(prop.into)
    actor.becomes, actor.lastName = props.draw(into, into.size or actor.size), into.id or props.draw(into, 100)
  end
  return actor.acts + (actor.writes or acts and 1.2 or 0)
end

local function captionOf(shot, story, lines)
  if shot.caption == false then return nil end
  if shot.caption then return props.caption(type(shot.caption) == "table" and shot.caption or { shot.caption }) end
  local chinese, english, readings = {}, {}, {}
  for _, said in ipairs(lines) do
    table.insert(said.isEnglish and english or chinese, said.words)
    readings[#readings + 1] = said.pinyin
  end
  chinese, english = table.concat(chinese), table.concat(english, " ")
  if chinese ~= "" and (shot.ruby or story.ruby) then return props.captionWithPinyin(chinese,
    table.concat(readings, " ")) end
  if chinese ~= "" and english ~= "" then return props.caption { english, chinese } end
  return lines[1] and props.caption { chinese .. english }
end

-- Works out the times of each shot, and the film's sound track.
local function schedule(story, sounds)
  local takes, track, now = {}, array {}, 0
  local function play(sound, second, gain) track[#track + 1] = { file = sound.file, at = second, gain = gain } end
  for i, shot in ipairs(story) do
    local take, before = { start = now, lines = {}, actors = cast(shot) }, takes[i - 1]
    if shot.sound then play(shot.sound, now) end
    now = now + (shot.lead or story.lead or lead)
    for k, said in ipairs(sounds[i].lines) do
      if k > 1 then now = now + (shot.between or between) end
      play(said.sound, now)
      take.lines[k] = { words = said.words, from = now, to = now + secondsOf(said.sound.file) }
      now = take.lines[k].to
    end
    take.spoken = take.lines[1] and now or take.start + (shot.seconds or 2)

    local busy, counted, popped = now, 0, -1
    for order, actor in ipairs(take.actors) do
      busy = math.max(busy, rehearse(actor, take, before, order - 1))
      if actor.prop.does == "count" then
        counted = counted + 1
        actor.number, actor.acts = counted + (shot.countFrom or 1) - 1, math.max(now + .3, actor.acts)
        play(sounds[i].numbers[counted], actor.acts)
        now = actor.acts + secondsOf(sounds[i].numbers[counted].file)
      end
      if actor.becomes then play(sounds.star, actor.acts, .25) end
      if not actor.from and (actor.prop.enter or "pop") == "pop" and math.abs(actor.comes - popped) > .3 then
        popped = actor.comes
        play(sounds.pop, popped, .2)
      end
    end
    now = shot.seconds and math.max(now, take.start + shot.seconds) or math.max(busy,
      now + (shot.pause or story.pause or rest))
    take.stop, take.caption = now, captionOf(shot, story, sounds[i].lines)
    take.backdrop = shot.backdrop or (shot.world or shot.look) and scenery(shot.world or story.world,
      shot.look or story.look)
      or before and before.backdrop or story.backdrop or scenery(story.world or "literacy", story.look)
    takes[i] = take
  end
  if sounds.music then track[#track + 1] = { file = sounds.music.file, loops = true,
    gain = story.music and 1 or .7 } end
  return takes, track, now + .4
end

local function poseAt(x, y) return { x = x, y = y, sx = 1, sy = 1, turn = 0, alpha = 1 } end

local function isTalking(take, time)
  for _, said in ipairs(take.lines) do
    if time > said.from and time < said.to - .1 then return true end
  end
end

-- The place, size, turn and opacity of an actor at a time.
local function act(actor, take, time)
  local prop, pose, since = actor.prop, poseAt(actor.x, actor.y), time - actor.acts
  if actor.from then
    local left = 1 - soft(share(time - take.start, .6))
    pose.x, pose.y = pose.x + (actor.from.lastX - pose.x) * left, pose.y + (actor.from.lastY - pose.y) * left
    motions.scale(pose, 1 + (actor.from.size / actor.size - 1) * left)
  else
    motions.enter[prop.enter or "pop"](pose, time - actor.comes, actor.size)
  end
  if prop.to then
    local part = soft(share(since, math.min(prop.takes or 2.4, take.stop - actor.acts)))
    pose.x, pose.y = pose.x + (actor.lastX - actor.x) * part, pose.y + (actor.lastY - actor.y) * part
  end
  local drawing = actor.writes and actor.drawing(since) or actor.drawing
  if prop.mascot then drawing = props.mascot(actor.size, time, isTalking(take, time),
    not actor.from and time - actor.comes - .3) end
  if actor.becomes then
    pose.sx = pose.sx * math.abs(math.cos(share(since, .6) * math.pi))
    if since > .3 then drawing = actor.becomes end
  end
  if prop.does and since > 0 then motions.does[prop.does](pose, since, actor.size) end
  if not prop.does and prop[1] and not prop.into then motions.stir(pose, since) end
  return drawing, pose
end

-- Shows what accompanies a picture in a film: a finger that points at it, its number when objects are counted, or
-- sparkles after it has turned into another picture.
local function decorate(actor, pose, time, show)
  local since = time - actor.acts
  if since < 0 then return end
  if actor.number then
    local badge = poseAt(pose.x + actor.size * .36, pose.y - actor.size * .4)
    motions.enter.pop(badge, since)
    show(props.badge(actor.number), badge)
  elseif actor.prop.does == "point" and since < 2.2 then
    local finger = poseAt(pose.x + actor.size * .12, pose.y + actor.size * .34 + 20 * math.abs(math.cos(since * 4)))
    finger.alpha = share(since, .2) * share(2.2 - since, .2)
    show(props.finger(), finger)
  end
  for i = 1, actor.becomes and since < 1 and 8 or 0 do
    local radius = actor.size * (.5 + .35 * soft(since))
    local sparkle = poseAt(pose.x + radius * math.cos(i * math.pi / 4 + .3),
      pose.y + radius * math.sin(i * math.pi / 4 + .3))
    motions.scale(sparkle, math.sin(since * math.pi))
    show(props.sparkle(), sparkle)
  end
end

local function showActors(take, time, show)
  local shown = {}
  for _, actor in ipairs(take.actors) do
    if time >= actor.comes or actor.prop.enter == "none" then
      local drawing, pose = act(actor, take, time)
      show(drawing, pose)
      shown[#shown + 1] = { actor, pose }
    end
  end
  for _, entry in ipairs(shown) do decorate(entry[1], entry[2], time, show) end
end

local function hasMascot(take)
  for _, actor in ipairs(take and take.actors or {}) do
    if actor.prop.mascot then return true end
  end
end

-- Calls `show(drawing, pose)` for everything that is visible at a time, from back to front.
local function showFrame(story, take, before, time, show)
  local since, scenery = time - take.start, poseAt(0, 0)
  if before and before.backdrop ~= take.backdrop and since < .3 then
    show(before.backdrop, poseAt(0, 0))
    scenery.alpha = since / .3
  end
  show(take.backdrop, scenery)
  for _, actor in ipairs(before and since < .25 and before.actors or {}) do
    if not actor.stays then
      local drawing, pose = act(actor, before, time)
      pose.alpha = pose.alpha * (1 - since / .25)
      show(drawing, pose)
    end
  end
  showActors(take, time, show)
  if story.host ~= false and not hasMascot(take) then
    local pose = poseAt(222, 626)
    if hasMascot(before) then motions.enter.pop(pose, since) end
    show(props.mascot(156, time, isTalking(take, time), not before and time), pose)
  end
  if take.caption then
    local pose = poseAt(story.host == false and 640 or 670, 690)
    if not before or before.caption ~= take.caption then pose.alpha = share(since - .1, .2) end
    show(take.caption, pose)
  end
end

local director = {}

-- The description from which the pack tool makes the film file (see content/tool/Film.cpp).
function director.film(story, sounds)
  local takes, track, seconds = schedule(story, sounds)
  local drawings, numbers, frames, current = {}, {}, {}, 1
  for frame = 0, math.ceil(seconds * rate) - 1 do
    local time, layers = frame / rate, {}
    while takes[current + 1] and time >= takes[current].stop do current = current + 1 end
    showFrame(story, takes[current], takes[current - 1], time, function(drawing, pose)
      if not numbers[drawing] then
        numbers[drawing] = #drawings
        drawings[#drawings + 1] = drawing
      end
      layers[#layers + 1] = ("%d %.0f %.0f %.3f %.3f %.1f %.2f"):format(
        numbers[drawing], pose.x, pose.y, pose.sx, pose.sy, pose.turn, pose.alpha)
    end)
    frames[frame + 1] = table.concat(layers, " ")
  end
  return encode { drawings = drawings, frames = frames, sounds = track }
end

-- The last picture of a shot as SVG.
function director.still(story, sounds, shot)
  local take = schedule(story, sounds)[shot]
  local drawn = take.backdrop
  showActors(take, take.stop + 3, function(drawing, pose)
    if pose.alpha > 0 then drawn = drawn .. at(pose.x, pose.y, drawing) end
  end)
  return drawn
end

function director.times(story, sounds)
  local takes, _, seconds = schedule(story, sounds)
  local starts = {}
  for i, take in ipairs(takes) do starts[i] = take.start end
  return starts, seconds
end

return director
