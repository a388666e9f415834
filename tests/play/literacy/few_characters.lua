-- The server has fewer characters than a training level needs, or none: every screen of the literacy sub-app still
-- opens and can be left.
local start = dofile "tests/play/parts/start.lua"
local characters = dofile "tests/play/parts/characters.lua"

for count, list in pairs { [0] = "[]", [1] = '[{"word_id":1,"word":"日","scene_id":1}]' } do
  forget()
  local folder = data .. "/server/content/chinese/word-new"
  os.execute(("mkdir -p %q"):format(folder))
  assert(io.open(folder .. "/all.json", "w")):write(list):close()
  start.first()
  start.openLiteracy()
  characters.enter("btnWordCard", "ChineseDictionaryScene")
  assert(exists "grid/empty" == (count == 0))
  characters.enter("btnSkip", "ChineseSkipScene")
  tap "tab5"
  assert(exists "grid/empty")
  characters.enter("btnBack", "ChineseDictionaryScene")
  characters.backToMap()
  characters.enter("btnTrainNew", "ChineseTraining")
  assert(exists "levels/empty")
  characters.backToMap()
end
