#!/usr/bin/env bash
# Adds up the counters of all result files in a folder.
set -euo pipefail
passed=0 failed=0
for file in "$1"/*.trx; do
  [ -e "$file" ] || continue
  counters=$(grep -o '<Counters [^>]*>' "$file")
  count() { sed -E "s/.* $1=\"([0-9]+)\".*/\1/" <<<"$counters"; }
  passed=$((passed + $(count passed)))
  failed=$((failed + $(count failed) + $(count error)))
done
echo "$passed passed, $failed failed"
