import { observable, runInAction, toJS } from "mobx";

/**
 * Creates a record whose fields save themselves, for switches without a button. `save` sends what has changed since its last call. Changes
 * are sent one after the other, each together with the earlier ones. If the bank refuses a change, it's undone, and isn't sent with the
 * next one.
 */
export function autoSaved<Kept extends object>(start: Kept, send: (changed: Partial<Kept>, change: Partial<Kept>) => Promise<unknown>) {
  const record = observable(start, {}, { deep: false });
  let held = toJS(record);
  let seen = held;
  let changed: Partial<Kept> = {};
  let writing: Promise<unknown> = Promise.resolve();

  const write = async (change: Partial<Kept>) => {
    try {
      await send({ ...changed, ...change }, change);
      held = { ...held, ...change };
      changed = { ...changed, ...change };
    } catch (error) {
      runInAction(() => {
        for (const name of Object.keys(change) as (keyof Kept)[]) {
          if (record[name] !== change[name]) continue; // the user has changed it again in the meantime
          if (name in held) record[name] = held[name];
          else delete record[name];
        }
      });
      seen = toJS(record);
      throw error;
    }
  };

  return {
    record,
    save(): Promise<unknown> {
      const now = toJS(record);
      const change = Object.fromEntries(Object.entries(now).filter(([name, value]) => value !== seen[name as keyof Kept])) as Partial<Kept>;
      seen = now;
      writing = writing.catch(() => {}).then(() => write(change));
      return writing;
    },
  };
}
