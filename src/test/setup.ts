import "@testing-library/jest-dom/vitest";
import { cleanup } from "@testing-library/react";
import { configure } from "mobx";
import { afterAll, afterEach } from "vitest";

configure({ enforceActions: "never" });
afterEach(cleanup);

/** What nobody expected on the console. A test that does expect it puts `vi.spyOn(console, "error")` in this one's place. */
const errors: unknown[][] = [];
const { error } = console;
console.error = (...values: unknown[]) => {
  errors.push(values);
  error(...values);
};
afterEach(() => {
  if (errors.length)
    throw new Error(
      `Unexpected console error: ${errors
        .splice(0)
        .map((values) => values.join(" "))
        .join("\n")}`,
    );
});
afterAll(() => {
  console.error = error;
});
