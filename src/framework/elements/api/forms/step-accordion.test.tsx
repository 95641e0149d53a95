/*
 * Drives `StepAccordion` through three steps. The parent form holds the open step and the finished
 * ones, since the accordion keeps neither itself. The order of clicks matters: a step's content,
 * and so its Finish button, exists only while that step is open.
 */
import { screen } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { useState } from "react";
import { expect, test } from "vitest";
import { show } from "@/test/show";
import { StepAccordion } from "./step-accordion";

const ids = ["One", "Two", "Three"];

function Form() {
  const [current, setCurrent] = useState("One");
  const [done, setDone] = useState<string[]>([]);
  const finish = (at: number) => {
    setDone([...done, ids[at]!]);
    // Finishing Three reads `ids[3]`, which is undefined, so the current step becomes "" and all
    // steps close.
    setCurrent(ids[at + 1] ?? "");
  };
  const steps = ids.map((id, at) => ({
    id,
    label: `Part ${id}`,
    content: () => (
      <button type="button" onClick={() => finish(at)}>
        Finish {id}
      </button>
    ),
  }));
  return <StepAccordion steps={steps} current={current} done={done} onChoose={setCurrent} />;
}

test("each step opens once the previous one is done, closes the others, and can be opened again", async () => {
  show(<Form />);
  const part = (name: string) => screen.getByRole("button", { name: new RegExp(`Part ${name}`) });
  const finish = (name: string) => userEvent.click(screen.getByRole("button", { name: `Finish ${name}` }));
  expect(part("Two")).toBeDisabled();
  await finish("One");
  // The pressed Finish button is gone with the content of One, so the accordion's effect has to
  // move the focus here.
  expect(part("Two")).toHaveFocus();
  expect(part("Three")).toBeDisabled();
  await userEvent.click(part("One"));
  expect(part("Two")).toHaveAttribute("aria-expanded", "false");
  await userEvent.click(part("Two"));
  await finish("Two");
  await finish("Three");
  expect(screen.queryByRole("button", { name: /Finish/ })).toBeNull();
});
