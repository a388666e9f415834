/*
 * Checks how paths are registered under their names and how their nodes follow the object. Names
 * ignore case, and a path enters or leaves the shared register as its object is switched on or
 * off.
 */
#include "ui/animation/TweenPath.h"

#include <gtest/gtest.h>

#include "engine/core/World.h"

namespace sprout {
namespace {

TweenPath* Path(const char* name, std::vector<Vec3> nodes) {
  Object* object = Object::Create("path");
  // The name is registered on activation, so it must be set while the object is inactive.
  object->SetActive(false);
  auto* path = object->Add<TweenPath>();
  path->pathName = name;
  path->nodes = std::move(nodes);
  object->SetActive(true);
  return path;
}

TEST(TweenPath, IsFoundByNameUntilItIsDestroyed) {
  auto* first = Path("Fly", {{1, 2}, {3, 4, 5}});
  auto* second = Path("fLY", {{5, 6}});
  EXPECT_EQ(TweenPath::GetPath("FLY")->size(), 2u) << "the first of a name keeps it";
  EXPECT_EQ(TweenPath::GetPathReversed("fly")->front(), (Vec3{3, 4, 5}));
  second->object->SetActive(false);
  EXPECT_FALSE(TweenPath::GetPath("fly")) << "either one frees the name";
  // The name is free now, so the second path gets it, with one node instead of two.
  second->object->SetActive(true);
  EXPECT_NE(TweenPath::GetPath("fly")->size(), first->nodes.size());
  World::Clear();
}

TEST(TweenPath, FollowsItsObjectAndIsStored) {
  auto* path = Path("1", {{0, 0}, {0, 0}});
  path->InitPath({"1", {1, 0, 0}, {{1, 0, 0}, {2, 0, 0}, {2, 1, 0}}});
  EXPECT_EQ(path->nodeCount, 3);
  path->object->SetPosition({10, 10});
  path->object->SetLocalScale(2);
  path->RefreshPoint();
  EXPECT_EQ(path->nodes[2], (Vec3{2, 1}));
  path->m_IsMotionNodes = false;
  // Now the nodes follow the object. Node 2 lies (1, 1) from the start (1, 0); doubled and moved
  // by (10, 10) it becomes (12, 12).
  path->RefreshPoint();
  EXPECT_EQ(path->nodes[2], (Vec3{12, 12}));
  EXPECT_EQ(path->SaveNodes().nodes[1].x, 12);
  World::Clear();
}

}  // namespace
}  // namespace sprout
