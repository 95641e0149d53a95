import { waitFor } from "@testing-library/react";
import { expect, test } from "vitest";
import { messages } from "@/framework/base-models/messages";
import { baseService } from "@/framework/base-models/service-base";
import { signIn } from "@/test/bank";
import { press } from "@/test/open";
import { show } from "@/test/show";
import { CallButton } from "./call-button";

test("what the bank refuses is said again to who tries again at once", async () => {
  signIn("retail");
  show(<CallButton onClick={() => baseService.fetch({ url: "parties/none/addresses" })}>Check</CallButton>);
  const said = () => messages.map(({ id }) => id);
  await press("Check");
  await waitFor(() => expect(said()).toHaveLength(1));
  const before = said();
  await press("Check");
  await waitFor(() => expect(said()).toHaveLength(1));
  expect(said()).not.toEqual(before);
});
