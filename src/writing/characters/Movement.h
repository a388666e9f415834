#pragma once
// Lets a child drag a star along the paths of a character, which rubs a cover away. Whoever lets go on the
// way goes on from there.
#include "engine/draw/Picture.h"
#include "writing/characters/StrokeFollower.h"
#include "writing/characters/StrokeGame.h"

namespace sprout {

// The star `ob` has a HitCircle, and a name that ends with "Star".
class Movement : public PathGame {
 public:
  Asset<Picture> cookie;  // the cover
  int m_totalPath = 2;
  float reach = 0.2f;  // how near the finger must come to each node

  int Step() const { return follower.Passed(); }  // nodes of the present path
  int Strokes() const override { return m_totalPath; }
  int CurrentStroke() const override { return follower.IsAtEnd() ? 0 : m_currentPath; }
  void ResetGame();

  void Start() override;
  void Update() override;

 private:
  void InitGameStatus();
  void SetPath(const std::string& value, float speed);
  void Touched();
  void ShowRest();
  void PutCacheTweenPathBack();
  void EndPath();
  void UpdateStatus();

  StrokeFollower follower;
  std::vector<Vec3> cacheTweenPath;  // the whole path, while its nodes are only the rest of it
  std::optional<Vec2> m_prePos;      // of the finger, while it is down
  int m_currentPath = 1;
  bool waitsForRelease = false;
};

// Snaps the nodes of a path that lie near a point onto it.
class TweenPathCutOff : public Component {
 public:
  void CutOff(TweenPath* path, Vec2 position) const;
};

}  // namespace sprout
