#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "game/protocol/Reader.h"

// One static data table: the file "data/<name>.dat", rows back to back in one zlib stream. It is read once, kept for the whole
// run and never changes. What is missing or damaged is logged; the whole rows before the damage stay.
class TableFile {
 public:
  enum When { AtStart, OnFirstUse };

  TableFile(const TableFile&) = delete;
  TableFile& operator=(const TableFile&) = delete;

  const char* const name;
  const When when;

  bool load();                                            // from the resident assets; false when the file is missing or damaged
  virtual std::string bytes() const = 0;                  // the rows as the file holds them, not yet compressed
  virtual bool isWhole(std::string_view body) const = 0;  // it would be read to its end

  static const std::vector<TableFile*>& all();

 protected:
  TableFile(const char* name, When when);
  virtual ~TableFile() = default;
  virtual bool decode(std::string_view body) = 0;
  void ready() {
    if (!read_) load();
  }

  bool read_ = false;

 private:
  bool take(const std::string& file);
  bool takeShipped();
};

namespace GameData {
// Reads the tables that the whole game needs. Returns the names of those that are missing or damaged.
std::vector<std::string> decode();
}  // namespace GameData

// Rows in file order, for a table without a key.
template <class RowType>
class RowList : public TableFile {
 public:
  using Row = RowType;
  explicit RowList(const char* name, When when = AtStart) : TableFile(name, when) {}

  const std::vector<Row>& rows() {
    ready();
    return rows_;
  }
  // In file order: `unionHero.where(&UnionHeroRow::heroId, 10001)`.
  std::vector<const Row*> where(auto Row::* column, const auto& value) {
    std::vector<const Row*> found;
    for (const Row& row : rows()) {
      if (row.*column == value) found.push_back(&row);
    }
    return found;
  }
  void fill(std::vector<Row> rows) {
    rows_ = std::move(rows);
    read_ = true;
    index();
  }
  bool isWhole(std::string_view body) const override {
    Reader in(body);
    for (Row row; !in.atEnd();) row.wire(in);
    return !in.ranOut();
  }
  std::string bytes() const override {
    Writer out;
    for (Row row : rows_) row.wire(out);
    return out.take().value_or("");
  }

 protected:
  virtual void index() {}

  std::vector<Row> rows_;

 private:
  static size_t length(Row row) {
    Writer out;
    row.wire(out);
    return out.size();
  }
  bool decode(std::string_view body) override {
    std::vector<Row> rows;
    Reader in(body);
    while (!in.atEnd()) {
      rows.emplace_back().wire(in);
      if (rows.size() == 1) rows.reserve(body.size() / length(rows.front()) + 1);  // most are about as long as the first
    }
    if (in.ranOut()) rows.pop_back();
    fill(std::move(rows));
    return !in.ranOut();
  }
};

namespace detail {
template <class Member>
struct MemberOf;
template <class R, class T>
struct MemberOf<T R::*> {
  using Row = R;
};

inline size_t mix(size_t hash, int32_t part) { return (hash ^ static_cast<uint32_t>(part)) * 0x9E3779B97F4A7C15u; }
inline size_t mix(size_t hash, std::string_view part) {
  return mix(hash, static_cast<int32_t>(std::hash<std::string_view>{}(part)));
}
}  // namespace detail

// Rows found by one column or several. The last of two rows with the same key is the one that counts.
//
//   inline Table<&EquipUpRow::type, &EquipUpRow::quality, &EquipUpRow::lev> equipUp{"equip_up"};
//   equipUp.row(3, 4, 12).needCoin
template <auto FirstKey, auto... Keys>
class Table : public RowList<typename detail::MemberOf<decltype(FirstKey)>::Row> {
 public:
  using Row = typename detail::MemberOf<decltype(FirstKey)>::Row;
  using RowList<Row>::RowList;

  const Row* find(const auto&... key) {
    static_assert(sizeof...(key) == 1 + sizeof...(Keys), "one value for each key column");
    this->ready();
    if (slots_.empty()) return nullptr;
    const uint32_t found = slots_[slot(key...)];
    return found ? &this->rows_[found - 1] : nullptr;
  }
  // The neutral row when there is none: all its columns as a new row has them.
  const Row& row(const auto&... key) {
    static const Row neutral;
    const Row* found = find(key...);
    return found ? *found : neutral;
  }

 protected:
  void index() override {
    size_t size = 8;
    while (size < 2 * this->rows_.size()) size *= 2;
    slots_.assign(size, 0);
    for (uint32_t i = 0; i < this->rows_.size(); ++i) {
      const Row& row = this->rows_[i];
      slots_[slot(row.*FirstKey, row.*Keys...)] = i + 1;
    }
  }

 private:
  // Where the key's row stands, or the free place where it would.
  size_t slot(const auto&... key) const {
    size_t hash = 0;
    ((hash = detail::mix(hash, key)), ...);
    const size_t last = slots_.size() - 1;
    for (size_t at = (hash ^ hash >> 32) & last;; at = (at + 1) & last) {
      if (!slots_[at] || matches(this->rows_[slots_[at] - 1], key...)) return at;
    }
  }
  static bool matches(const Row& row, const auto& first, const auto&... rest) {
    return row.*FirstKey == first && ((row.*Keys == rest) && ...);
  }

  std::vector<uint32_t> slots_;  // open addressing: the row's number from 1, 0 for a free place
};
