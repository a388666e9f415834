/*
 * Lists the existing cameras, picks the main one and converts between world and screen.
 * Constructor and destructor keep the list current; View inverts the matrix of WorldToScreen.
 */
#include "engine/draw/Camera.h"

#include "engine/core/Type.h"

namespace sprout {

namespace {
std::vector<Camera*>& Known() {
  static auto& known = *new std::vector<Camera*>;
  return known;
}
}  // namespace

Camera::Camera() { Known().push_back(this); }
Camera::~Camera() { std::erase(Known(), this); }
const std::vector<Camera*>& Camera::All() { return Known(); }

Camera* Camera::Main() {
  Camera* first = nullptr;
  for (Camera* camera : Known()) {
    if (!camera->IsAlive() || !camera->IsRunning() || camera->target) continue;
    if (camera->object->tag == "MainCamera") return camera;
    if (!first) first = camera;
  }
  return first;
}

Vec2 Camera::PixelSize() const { return target ? target->size() : Window::Size(); }

Box Camera::View() const {
  Matrix back = WorldToScreen().Inverse();
  Vec2 pixels = PixelSize();
  // Takes in all four corners, because under a rotated camera two opposite ones don't span the
  // whole view.
  Box view = Box::Around(back * Vec2{}, back * pixels);
  return view.Including(Box::Around(back * Vec2{pixels.x, 0}, back * Vec2{0, pixels.y}));
}

Matrix Camera::WorldToScreen() const {
  Vec2 pixels = PixelSize(), at = object->Position();
  // `size` is half the visible height: 1000 pixels and size 5 give 100 pixels per unit. The lower
  // limit prevents a division by zero.
  float scale = pixels.y / (2 * std::max(size.get(), 1e-4f));
  Matrix turned = Matrix::From({0, 0}, -object->Rotation(), {scale, scale});
  return Matrix{1, 0, 0, 1, pixels.x / 2, pixels.y / 2} * turned * Matrix{1, 0, 0, 1, -at.x, -at.y};
}

DESCRIBE(Camera, Field(size), Field(depth), Field(layers), Field(clears), Field(background));

}  // namespace sprout
