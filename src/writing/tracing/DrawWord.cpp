/*
 * Writes a letter stroke by stroke as an animation. ButtonClickEvent clears the previous letter,
 * lets JsonManager create a path for each stroke, adds a line for each path and starts the first
 * stroke. A task grows one line at a time; when it ends, the state becomes Wait, and Update starts
 * the next stroke after a pause. Paths and lines are matched by index, so both lists must be
 * created and cleared together.
 */
#include "writing/tracing/DrawWord.h"

#include "engine/core/Type.h"
#include "engine/core/World.h"
#include "engine/scene/Template.h"
#include "writing/tracing/DrawPath.h"

namespace sprout {

DESCRIBE(JsonManager, Field(wordName), Field(textAsset));
DESCRIBE(DrawWord, Method(ButtonClickEvent), Method(ResetDrawWord), Method(StartDraw));

namespace {
constexpr float StrokePause = 0.1f;
// By how many points of its smoothed outline a stroke grows in each frame. The number is high, because the
// points of the stored letters are close together.
constexpr int DrawSpeed = 10;
}  // namespace

std::vector<Ref<TweenPath>> JsonManager::CreateDrawPath(const std::string& word) {
  textAsset = TryLoad<TextFile>(LetterResource(word));
  return CreatePath();
}

// The members are changed only after the text has been parsed, so after a failure they still
// describe the previous letter.
std::vector<Ref<TweenPath>> JsonManager::CreatePath() {
  auto data = textAsset ? ParseWordData(textAsset->text) : std::nullopt;
  if (!data) return {};
  wordInformation = data->info;
  wordName = wordInformation.wordName;
  std::vector<Ref<TweenPath>> paths;
  for (const WordStrokes& stroke : wordInformation.wordStrokes) {
    auto* path = Object::Create(fmt::format("Path_{}", paths.size()), object)->Add<TweenPath>();
    path->InitPath(stroke);
    paths.push_back(path);
  }
  return paths;
}

void DrawWord::Awake() {
  m_JsonManager = Ref(object->Child("Paths"))->Get<JsonManager>();
  m_PathLocation = object->Child("PathLocation");
}

// Disabling the object also stops the drawing task, so the state is reset here.
void DrawWord::OnDisable() {
  if (!object->IsActive()) m_DrawState = DrawState::Finish;
}

float DrawWord::GetScaleNum(const std::string& word) {
  // The length is tested too, because a syllable such as "ao" starts with a listed letter but gets
  // 1.8. "a" gets 2 and "b" gets 1.8.
  if (word.size() == 1 && std::string_view("aoeumnxzcsrw").find(word[0]) != std::string_view::npos) return 2;
  return word == "j" ? 1.4f : 1.8f;
}

// The reset must come first, since StartDraw does nothing unless the state is Finish. The paths
// must be placed before StartDraw, because the task reads their world points. For an unknown
// letter no paths exist, and nothing is drawn.
void DrawWord::ButtonClickEvent(const std::string& word) {
  ResetDrawWord();
  m_StrokesPaths = m_JsonManager->CreateDrawPath(word);
  InitTweenPath(GetScaleNum(word));
  for (size_t i = 0; i < m_StrokesPaths.size(); ++i)
    m_StrokesLines.push_back(
        Create("Prefabs/DictionaryPrefabs/StrokesLine", object->Child("Lines"))->Get<Line>());
  StartDraw();
}

void DrawWord::InitTweenPath(float scaleNum) {
  for (auto& path : m_StrokesPaths) {
    path->m_IsMotionNodes = false;
    path->RefreshLocalPoint();
    path->object->SetPosition(m_PathLocation->Position());
    path->object->SetLocalScale(scaleNum);
    path->RefreshPoint();
  }
}

void DrawWord::StartDraw() {
  if (m_DrawState != DrawState::Finish || m_StrokesPaths.empty()) return;
  m_CurrentStorkesIndex = 0;
  StartTask(StartDrawStrokesLine());
}

// The pause set here is counted down by Update only after the stroke has ended. The next stroke
// therefore appears after about 0.1 seconds in Wait and 0.5 seconds in its own task. A stroke of
// 30 nodes has 600 points and takes 60 frames.
Task DrawWord::StartDrawStrokesLine() {
  m_DrawState = DrawState::Draw;
  m_StorkesDeltaTime = StrokePause;
  auto points = GetDrawPath(m_StrokesPaths[m_CurrentStorkesIndex]->WorldPoints());
  co_await Seconds{0.5};
  co_await GrowLine(m_StrokesLines[m_CurrentStorkesIndex], std::move(points), DrawSpeed);
  EndDrawStrokesLine();
}

// With two strokes, the index goes from 0 to 1 and the state to Wait, then from 1 to 2 and to
// Finish. StopTasks matters when this is called from outside while a line is still growing.
void DrawWord::EndDrawStrokesLine() {
  StopTasks();
  m_DrawState = ++m_CurrentStorkesIndex < m_StrokesPaths.size() ? DrawState::Wait : DrawState::Finish;
}

void DrawWord::Update() {
  if (m_DrawState != DrawState::Wait) return;
  if (m_StorkesDeltaTime > 0) m_StorkesDeltaTime -= Time::Delta();
  else StartTask(StartDrawStrokesLine());
}

// Stops the task before it destroys the lines and paths that the task uses. std::exchange empties
// the lists first, so no member refers to a destroyed object.
void DrawWord::ResetDrawWord() {
  StopTasks();
  m_DrawState = DrawState::Finish;
  for (auto& path : std::exchange(m_StrokesPaths, {})) Destroy(path->object);
  for (auto& line : std::exchange(m_StrokesLines, {})) Destroy(line->object);
}

}  // namespace sprout
