#pragma once
// A way through the world that code asks for by name: of a guiding finger, of something that flies, of a
// stroke that is written.
#include <map>
#include <optional>
#include <string>
#include <vector>

#include "engine/core/Object.h"
#include "engine/motion/Tween.h"

namespace sprout {

// A path as it is stored with a character.
struct NodeVector3 {
  float x = 0, y = 0, z = 0;
};
struct WordStrokes {
  std::string pathName;
  NodeVector3 objectPosition;
  std::vector<NodeVector3> nodes;
};

class TweenPath : public Component {
 public:
  std::string pathName;
  std::vector<Vec3> nodes{{}, {}};  // in the world
  int nodeCount = 2;                // kept by whoever changes the nodes
  std::vector<Vec3> m_localPoint;   // the nodes as seen from the object; see RefreshPoint
  bool m_IsMotionNodes = true;      // the nodes stay where they are when the object moves
  Vec3 m_offset;
  // Used by scene editors only.
  Color pathColor{0, 1, 1, 1};
  bool pathVisible = true, initialized = false;
  std::string initialName;

  // By their names in small letters. Disabling a path frees its name, whoever holds it.
  static inline std::map<std::string, Ref<TweenPath>> paths;

  // Among enabled paths, in small or capital letters; the first one of a name keeps it. None, and a line in
  // the log, when there is no such path.
  static std::optional<std::vector<Vec3>> GetPath(const std::string& requestedName);
  static std::optional<std::vector<Vec3>> GetPathReversed(const std::string& requestedName);

  static std::vector<Vec2> GetFlatPath(const std::string& requestedName);  // empty when there is none
  std::vector<Vec2> WorldPoints() const { return {nodes.begin(), nodes.end()}; }
  std::vector<Vec3> TurnWorldToLocal() const;
  void RefreshLocalPoint() { m_localPoint = TurnWorldToLocal(); }
  void RefreshPoint();  // the nodes follow the object
  WordStrokes SaveNodes() const;
  void InitPath(const WordStrokes& wordStrokes);

  void OnEnable() override;
  void OnDisable() override;

 private:
  std::string registered;
};

// Along what GetPath gives; like every tween, it leaves the object at its own depth.
Tween MoveAlong(Object* object, const std::same_as<std::vector<Vec3>> auto& path, TweenOptions options = {},
                bool smooth = false) {
  return MoveAlong(object, std::vector<Vec2>(path.begin(), path.end()), std::move(options), smooth);
}

}  // namespace sprout
