const isEmpty = (value: unknown): boolean => value === null || value === "" || (typeof value === "object" && !Object.keys(value).length);

/** An empty list of these says that there are none; without it, nobody knows yet. */
const telling = new Set(["pendingActions", "addOnCards"]);

/** An answer as banks write it: without the members that are empty. */
export function lean(answer: string): string {
  if (!/null|""|\[\]|\{\}/.test(answer)) return answer;
  const left = JSON.parse(answer, function (this: unknown, name, value) {
    return name && isEmpty(value) && !Array.isArray(this) && !telling.has(name) ? undefined : value;
  });
  return JSON.stringify(left);
}
