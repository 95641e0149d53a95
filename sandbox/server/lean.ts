const isEmpty = (value: unknown): boolean => value === null || value === "" || (typeof value === "object" && !Object.keys(value).length);

/** If one of these lists is empty, there are none. If it's missing, that isn't known yet. */
const telling = new Set(["pendingActions", "addOnCards"]);

/** Removes empty members from a response, as banks do. */
export function lean(answer: string): string {
  if (!/null|""|\[\]|\{\}/.test(answer)) return answer;
  const left = JSON.parse(answer, function (this: unknown, name, value) {
    return name && isEmpty(value) && !Array.isArray(this) && !telling.has(name) ? undefined : value;
  });
  return JSON.stringify(left);
}
