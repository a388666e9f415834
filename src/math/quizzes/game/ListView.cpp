/*
 * Lays out copies of a pattern in a row or column and moves a handle along with the scroll bar.
 */
#include "math/quizzes/game/ListView.h"

namespace sprout {
using namespace MathTest;

void ListView::Start() {
  MaxX = scrollbar->object->Size().x;
  MaxY = scrollbar->object->Size().y;
  content->SetAnchoredPosition({});
}

// The handle moves around the centre: at a width of 200, a fraction of 0.25 gives x = -50.
void ListView::Update() { handle->SetAnchoredPosition(Along({MaxX, MaxY}) * (scrollbar->Fraction() - 0.5f)); }

void ListView::InitData(Object* pattern, int count, int _spacing) {
  if (_spacing != -1) spacing = float(_spacing);
  const Vec2 step = Along({width + spacing, height + spacing}), whole = step * float(count);
  content->SetSize({horizontal ? whole.x : content->Size().x, vertical ? whole.y : content->Size().y});
  for (int i = 0; i < count; ++i) {
    Object* copy = Clone(pattern, content);
    copy->SetName(pattern->Name() + std::to_string(i + 1));
    copy->SetActive(true);
    copy->SetSize({width, height});
    // With three items and a step of 110, the positions are 165, 55 and -55.
    copy->SetAnchoredPosition(whole / 2 - step * float(i));
  }
}

void ListView::Dispose() {
  // Loops over a copy of the child list, so that destroying children can't disturb the iteration.
  for (Object* child : std::vector(content->Children())) Destroy(child);
}

DESCRIBE(ListView, Field(handle), Field(viewport), Field(content), Field(item), Field(scrollbar),
         Field(horizontal), Field(vertical), Field(width), Field(height), Field(spacing), Field(MaxX),
         Field(MaxY), Method(InitData, void(int, int), void(Object*, int, int)), Method(Dispose));
DESCRIBE(CheckStatus, Field(inject), Field(panel), Method(Course1), Method(InitPosition));

}  // namespace sprout
