#pragma once
// The painting lesson of a word card: the child paints a picture area by area, and the picture then comes to
// life in the child's colours. The component belongs on the main camera. Lists of calls in the scene file say
// which pictures move and fade at each step.
#include "engine/draw/SpriteView.h"
#include "engine/skeleton/Armature.h"
#include "engine/sound/AudioSource.h"
#include "writing/painting/DrawerManager.h"
#include "writing/painting/NSButton.h"

namespace sprout {

// A call of a method that a scene file lists, such as { "method": "FadePicture", "arguments": [1] }.
struct SceneCall {
  Ref<Object> target;  // the object whose components have the method; null means the object of MainActivity
  std::string method;
  Ref<Object> object;  // the method's first argument, unless it is null
  std::vector<Value> arguments;
};
using SceneCalls = std::vector<SceneCall>;

class MainActivity : public Component {
 public:
  enum class Marks { one, two, three, four, five, six, seven, eight, nine, ten, end, dragonBones, none };
  struct SceneObjectProperty {
    Ref<Object> sceneObject;
    Vec3 positon, scale{1, 1, 1};  // the place to which the object moves, and its scale there
    float fade_alpha = 0;
    Marks marks = Marks::one;
    float delay = 0;  // pause before the object fades, in seconds
    std::string context = "这是一个说明";
  };
  struct SpriteProperty {
    Ref<SpriteView> sceneObject;
    int layer = 0;  // the sprite's new drawing order
  };
  using Callback = std::function<void(bool)>;
  using Showing = std::function<Task()>;

  // The buttons "next", "finish" and "previous"; a scene may lack the last one.
  Ref<Object> next, finish, pre;
  Ref<DrawerManager> drawerManager;
  Ref<Armature> dragonBones;
  int animation_clip = 0;  // the final animation's name, a number; ignored if the scene has a Draw.JsonMono
  SceneCalls BeforeStartEvent, StartEvent, EndEvent;
  // The calls that run when the child goes on to a step, one list for each step.
  std::vector<SceneCalls> Event;
  Ref<AudioSource> player;
  // The outlines and the canvases, one of each for every step.
  std::vector<Ref<Object>> picture_list, draw_picture_list;
  std::vector<SceneObjectProperty> fade_obj, move_obj;
  // The parts of the cartoon figure that appears at the end. Each part shows one of the child's paintings.
  std::vector<Ref<Object>> dragonBones_replace_obj;
  std::vector<SpriteProperty> sprites;
  Asset<Clip> pre_clip;  // the sound that plays while the painted picture is saved
  // Recordings of the word that the picture shows; the second one also plays at each step.
  std::vector<Asset<Clip>> clips;
  Action instanceActivity;  // Starts the lesson after the tutorial. Empty if there is no tutorial.
  int _step = 1;

  // Number of the step that was completed last, from 1.
  int step() const { return drawerManager ? drawerManager->step : 0; }
  void Instance();  // starts the lesson
  Task InitDrawable();
  void InitButton();
  void InitGameSet();
  void ReplaceDragonBones();
  Task Save();
  Seconds Say(Asset<Clip> clip);  // plays a clip and returns how long to wait for its end
  void PlayClip(Callback callback) { StartTask(IPlay(std::move(callback))); }
  Task IPlay(Callback callback);
  void PlayPreClip(Callback callback) { StartTask(IPrePlay(std::move(callback))); }
  Task IPrePlay(Callback callback);
  void ChangeDragonBonesStatus(bool play);
  void PlayDB();

  // The following methods are called by the lists in scene files; most of them are in MainActivityMoves.cpp.
  // Their arguments `i` and `start` are indices in the lists fade_obj, move_obj or sprites.
  Task ShowPicture(int i, float delay);
  void FadePicture(int i) { StartTask(ShowPicture(i, fade_obj.at(i).delay)); }
  void FadePicture(int i, int delay) { StartTask(ShowPicture(i, float(delay))); }
  void PictureEvent(int i) { StartTask(ShowPicture(i, 1.02f)); }
  void PictureEvent(Marks marks) { StartTask(MovePicture(marks)); }
  void PictureEvent(int start, int count, Marks mark) { StartTask(MovePicture(start, count, mark)); }
  void PictureEvent(int start, int count, Showing show_picture);
  void PictureEvent(int start, int count, Marks mark, Showing show_picture, int fade_index);
  void MovePicture(int i);
  Task MovePicture(Marks marks);
  Task MovePicture(int start, int count, Marks mark);
  Task MovePicture(int start, int count, Showing show_picture);
  Task MovePicture(int start, int count, Marks mark, Showing show_picture, int fade_index);
  void FindContextToMoveObject(const std::string& context);
  void SetDragonBonesPositionFromMoveObj(int i) { dragonBones->object->SetPosition(move_obj.at(i).positon); }
  void SetLayerForSpriteProperty(int i) { sprites.at(i).sceneObject->order = sprites.at(i).layer; }
  void SetLayerForSpritePropertyAll();
  void SetActiveTrue(Object* obj) { SetSceneObjectActive(obj, true); }
  void SetActiveFalse(Object* obj) { SetSceneObjectActive(obj, false); }
  void SetSceneObjectActive(Object* obj, bool value);
  void SetSceneObjectActive(const std::vector<Ref<Object>>& objs, bool value);
  void TestDialog() const { LogInfo("Dialog"); }

  void Awake() override;
  void Start() override;

 private:
  void Invoke(const SceneCalls& calls);
  void NoteOrigin(size_t index);
  void SayWord();
  void OnNext();
  void OnPrevious();
  void OnFinish();

  NSButtonManager buttons;
  // For each step, the position to which the button "previous" returns the first object of `move_obj`.
  std::vector<Vec3> origin_pos;
  // Whether the buttons are ignored, because a step is changing or the picture is finished.
  bool isBusy = false;
};
DESCRIBE_ENUM(MainActivity::Marks, one, two, three, four, five, six, seven, eight, nine, ten, end,
              dragonBones, none);

}  // namespace sprout
