/*
 * Keeps a shared register of enabled paths and converts their points between the world, the object
 * and the stored stroke format. OnEnable enters a path in `paths` and OnDisable takes it out; the
 * GetPath functions look it up there. SaveNodes and InitPath write and read a stroke, and
 * RefreshPoint computes the nodes from `m_localPoint`, which RefreshLocalPoint must have filled
 * before.
 */
#include "ui/animation/TweenPath.h"

#include "engine/core/Words.h"

#include <algorithm>
#include <map>

namespace sprout {

DESCRIBE(NodeVector3, Field(x), Field(y), Field(z));
DESCRIBE(WordStrokes, Field(pathName), Field(objectPosition), Field(nodes));
DESCRIBE(TweenPath, Field(pathName), Field(nodes), Field(nodeCount), Field(m_localPoint),
         Field(m_IsMotionNodes), Field(m_offset), Method(RefreshLocalPoint), Method(RefreshPoint),
         Method(WorldPoints), Method(TurnWorldToLocal), Method(SaveNodes), Method(InitPath), Field(pathColor),
         Field(pathVisible), Field(initialized), Field(initialName), Global(paths), Function(GetPath),
         Function(GetPathReversed));

void TweenPath::OnEnable() {
  registered = LowerCase(pathName);
  // The lookup creates an empty entry for a new name. An entry that still refers to a path is left
  // alone, so the first path keeps the name.
  if (auto& holder = paths[registered]; !holder) holder = this;
}

void TweenPath::OnDisable() {
  paths.erase(LowerCase(pathName));
  // `registered` is the name under which the path was stored. It may differ from `pathName`, because the path
  // may have been renamed since.
  if (auto found = paths.find(registered); found != paths.end() && found->second.get() == this)
    paths.erase(found);
}

std::optional<std::vector<Vec3>> TweenPath::GetPath(const std::string& requestedName) {
  std::string key = LowerCase(requestedName);
  auto found = paths.find(key);
  if (found == paths.end() || !found->second) {
    LogWarning("No path with that name ({}) exists! Are you sure you wrote it correctly?", key);
    return std::nullopt;
  }
  // The caller gets a copy, so GetPathReversed can turn it round without changing the path itself.
  return found->second->nodes;
}

std::vector<Vec2> TweenPath::GetFlatPath(const std::string& requestedName) {
  const auto nodes = GetPath(requestedName).value_or(std::vector<Vec3>());
  return {nodes.begin(), nodes.end()};
}

std::optional<std::vector<Vec3>> TweenPath::GetPathReversed(const std::string& requestedName) {
  auto path = GetPath(requestedName);
  if (path) std::ranges::reverse(*path);
  return path;
}

std::vector<Vec3> TweenPath::TurnWorldToLocal() const {
  std::vector<Vec3> local;
  Vec3 scale = object->LocalScale(), at = object->Position();
  for (Vec3 node : nodes)
    local.push_back({node.x * scale.x - at.x, node.y * scale.y - at.y, node.z * scale.z - at.z});
  return local;
}

void TweenPath::RefreshPoint() {
  if (m_IsMotionNodes) return;
  Vec3 scale = object->LocalScale(), at = object->Position() + m_offset;
  // The two lists can differ in length; nodes without a local point stay where they are. For an
  // object at x = 5 with scale 2 and no offset, a local x of 1 gives 5 + 1 * 2 = 7.
  for (size_t i = 0; i < std::min(nodes.size(), m_localPoint.size()); ++i) {
    Vec3 local = m_localPoint[i];
    nodes[i] = at + Vec3{local.x * scale.x, local.y * scale.y, local.z * scale.z};
  }
}

WordStrokes TweenPath::SaveNodes() const {
  Vec3 at = object->Position();
  WordStrokes strokes{pathName, {at.x, at.y, at.z}, {}};
  for (Vec3 node : nodes) strokes.nodes.push_back({node.x, node.y, node.z});
  return strokes;
}

void TweenPath::InitPath(const WordStrokes& wordStrokes) {
  pathName = wordStrokes.pathName;
  object->SetPosition(
      {wordStrokes.objectPosition.x, wordStrokes.objectPosition.y, wordStrokes.objectPosition.z});
  // Existing nodes are overwritten before new ones are added. With the two default nodes and a
  // stroke of five points, two are replaced and three appended, and `nodeCount` goes from 2 to 5.
  for (size_t i = 0; i < wordStrokes.nodes.size(); ++i) {
    auto [x, y, z] = wordStrokes.nodes[i];
    if (i < nodes.size()) nodes[i] = {x, y, z};
    else {
      nodes.push_back({x, y, z});
      ++nodeCount;
    }
  }
  // This must come last, because it computes from the new position and the new nodes.
  RefreshLocalPoint();
}

}  // namespace sprout
