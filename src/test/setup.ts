import "@testing-library/jest-dom/vitest";
import { cleanup, configure as configureQueries } from "@testing-library/react";
import { configure } from "mobx";
import { afterAll, afterEach, beforeEach } from "vitest";

document.documentElement.dataset.sandbox = ""; // it serves the tests, too
configure({ enforceActions: "never" });
configureQueries({ asyncUtilTimeout: 30_000 }); // a busy machine may take that long for a file's first call to the bank, others a moment
afterEach(cleanup);
// As in a browser, the page may change at any time: a test waits for what it looks for.
beforeEach(() => void Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false }));

/** What nobody expected on the console. A test that does expect it puts `vi.spyOn(console, "error")` in this one's place. */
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
afterAll(() => {
  console.error = error;
});
