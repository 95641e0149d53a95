import "@testing-library/jest-dom/vitest";
import { cleanup, configure as configureQueries, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { configure } from "mobx";
import { afterAll, afterEach, beforeEach, expect, vi } from "vitest";

document.documentElement.dataset.sandbox = ""; // tests use the sandbox, too
configure({ enforceActions: "never" });
configureQueries({ asyncUtilTimeout: 30_000 }); // on a busy machine, a file's first request to the bank may take this long
afterEach(cleanup);
// As in a browser, the page may change at any time: a test waits for what it looks for.
beforeEach(() => void Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }));

// As in a browser, `inert` elements can't be pressed or typed into, such as a form that is being sent. A user waits until that is possible.
for (const event of ["pointerdown", "mousedown", "click", "keydown", "beforeinput", "input", "change"])
  window.addEventListener(
    event,
    (given) => {
      if (!(given.target as Element).closest?.("[inert]")) return;
      given.preventDefault();
      given.stopImmediatePropagation();
    },
    true,
  );
type Act = (...given: unknown[]) => Promise<unknown>;
const patient = <Acts extends object>(acts: Acts): Acts => {
  for (const name of ["click", "dblClick", "clear", "type", "upload", "keyboard", "paste", "tab"] as const) {
    const act = (acts as Record<string, Act>)[name]!;
    const isOutOfReach = (target: unknown) => !!(target instanceof Element ? target : document.activeElement)?.closest("[inert]");
    (acts as Record<string, Act>)[name] = async (...given) => {
      if (isOutOfReach(given[0])) await waitFor(() => expect(isOutOfReach(given[0])).toBe(false));
      return act(...given);
    };
  }
  return acts;
};
const user = userEvent as typeof userEvent & { isPatient?: boolean }; // shared by all test files
if (!user.isPatient) {
  const { setup } = patient(user);
  Object.assign(user, { isPatient: true, setup: (...given: Parameters<typeof setup>) => patient(setup(...given)) });
}

/**
 * Unexpected errors on the console, which fail the test. A test that expects one replaces `console.error` by `vi.spyOn(console, "error")`.
 */
const errors: string[] = [];
const { error } = console;
console.error = (...values: unknown[]) => {
  errors.push(values.join(" "));
  error(...values);
};
afterEach(() => {
  const [first] = errors.splice(0);
  if (first !== undefined) throw new Error(`Unexpected console error: ${first}`);
});
afterAll(async () => {
  await vi.dynamicImportSettled(); // a page may still be loading its next screen in advance
  console.error = error;
});
