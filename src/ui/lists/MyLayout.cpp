/*
 * Spreads objects over a row of width 2 * size by setting their local positions, once per call.
 */
#include "ui/lists/MyLayout.h"

namespace sprout {

MyLayout* MyLayout::Get(Object* go) { return Ref(go)->GetOrAdd<MyLayout>(); }
void MyLayout::OpenLayout(const std::vector<Ref<Object>>& transforms, float size, bool isSupplement,
                          bool isOnly) {
  if (transforms.empty()) return;
  m_size = size;
  // For three objects, a size of 300 and a middle of 0, the step is 150 and they lie at -150, 0
  // and 150. With `isSupplement` alone, the step is 200 and they lie at -300, -100 and 100.
  int begins = isSupplement && !isOnly ? 0 : 1, count = static_cast<int>(transforms.size());
  float step = 2 * size / static_cast<float>(count + begins);
  Vec3 middle = object->LocalPosition();
  for (int i = 0; i < count; ++i)
    transforms[i]->SetLocalPosition({middle.x - size + step * static_cast<float>(i + begins), middle.y, 0});
}
void MyLayout::OpenLayout(Object* layoutPoint, const std::vector<Ref<Object>>& transforms, float size) {
  if (!layoutPoint || transforms.empty()) return;
  m_size = size;
  float half = size * 100, step = 2 * half / static_cast<float>(transforms.size() + 1);
  float x = layoutPoint->LocalPosition().x - half;
  // `x` moves on before it is used, so the left end stays free. Each object keeps its own height.
  for (auto& item : transforms) item->SetLocalPosition({x += step, item->LocalPosition().y, 0});
}

DESCRIBE(MyLayout, Function(Get), Field(m_size, Size),
         Method(OpenLayout, void(std::vector<Ref<Object>>, float, bool, bool),
                void(Object*, std::vector<Ref<Object>>, float)));
DESCRIBE(CenterLayout);

}  // namespace sprout
