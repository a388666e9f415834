#pragma once
// A simple state machine for games and level scripts. The game or script that owns it must call Update in
// each frame.
#include <map>
#include <memory>
#include <string>

namespace sprout {

class FSMMachine;

class FSMState {
 public:
  explicit FSMState(FSMMachine* machine) : m_machine(machine) {}
  virtual ~FSMState() = default;
  virtual void Enter() = 0;
  virtual void Exit() = 0;
  virtual void Update() = 0;

 protected:
  FSMMachine* m_machine;
};

class FSMMachine {
 public:
  std::map<std::string, std::shared_ptr<FSMState>> collections;
  std::shared_ptr<FSMState> m_current;

  // Adds a state. If there is already one with this name, the old one stays.
  void AddState(const std::string& key, std::shared_ptr<FSMState> value) {
    collections.try_emplace(key, std::move(value));
  }
  void SetIdle(const std::string& value) {
    if (auto found = collections.find(value); found != collections.end()) Enter(found->second);
  }
  void ChangeState(const std::string& value) {
    auto found = collections.find(value);
    if (found == collections.end() || !m_current) return;
    auto next = found->second;
    m_current->Exit();
    Enter(next);
  }
  void Update() {
    if (auto state = m_current) state->Update();
  }
  // Returns the current state as a T; throws an exception if it has another type.
  template <class T>
  T* UnSafeReference() const {
    return m_current ? &dynamic_cast<T&>(*m_current) : nullptr;
  }

 private:
  void Enter(std::shared_ptr<FSMState> state) {
    m_current = state;
    state->Enter();
  }
};

}  // namespace sprout
