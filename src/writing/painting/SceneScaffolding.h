#pragma once
// Small components for the painting scenes of word cards.
#include <map>

#include "engine/core/ScenePart.h"
#include "engine/sound/AudioSource.h"

namespace sprout::Draw {
namespace Manager {

// Switches between the tutorial and the painting lesson, so that only one of them runs. The component belongs
// on the main camera.
class GameManager : public Component {
 public:
  static constexpr std::string_view texture_path = "CategoryPic/";
  // The part of the screen that is saved as a picture of the child's work, in pixels of a screen of 1024 ×
  // 768.
  static constexpr float rect_start_x = 89.7f, rect_start_y = 158.3f, rect_area_x = 566.7f,
                         rect_area_y = 578.1f;

  // Names of the objects that have the lesson's MainActivity and the tutorial's CourseScript.
  std::string name_MainActivity, name_CourseScript;
  bool needCourse = false;  // whether the tutorial runs before the painting lesson
  // Shifts the part of the screen that is saved, in world units, for pictures that aren't in the usual place.
  Vec2 rect_offset;
  Ref<Component> Current;

  // Starts the painting lesson ("activity") or the tutorial ("course").
  void ChangeStatus(const std::string& key);
  void EnableCurrent();
  void DisableCurrent();
  void GameSet();  // ends the painting: turns off the pens and buttons, and asks the child to tap the picture
  // The part of the scene that is saved as a picture, in world units; it is the same on every screen.
  Box rect() const;

  void Awake() override;

 private:
  std::map<std::string, Ref<Component>> status;
};

}  // namespace Manager

// Slides its object off the screen to the right after a while, and back when it is tapped.
class AutoHide : public Component {
 public:
  bool isAuto = false;  // whether the object slides away by itself; scene files call this "auto"
  float hide_time = 2, hide_cost_time = 1.5f, show_cost_time = 0.4f;
  bool hided = false;

  void Hide();
  void Show();
  void AlwaysShow();

  void Start() override;
  void Update() override;

 private:
  Vec2 origin_pos;
  float current_time = 0;
  bool start = false;
};

class RandomMusic : public ScenePart<RandomMusic> {
 public:
  Ref<AudioSource> player;
  std::vector<Asset<Clip>> clips;

  void PlayRandomMusic();
};

// Lists the animations that the cartoon figure with the child's paintings plays one after the other at the
// end.
class JsonMono : public ScenePart<JsonMono> {
 public:
  struct IModelDataSet1 {
    std::string n;
  };
  struct IModel {
    int access_code = 0;  // if 0, the animations in `state` are ignored
    std::vector<IModelDataSet1> state;
  };
  std::string jsondata = R"({"access_code" : "0","state":[{"n":"0"}]})";
  int index = 0;  // index of the current animation

  // Returns the animations' names, or a single empty name if `access_code` is 0.
  std::vector<std::string> GetState() const;
  void Awake() override;

 private:
  IModel model;
};

}  // namespace sprout::Draw
