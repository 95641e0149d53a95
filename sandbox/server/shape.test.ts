import { expect, test } from "vitest";
import { keepable, listOf } from "./shape";

test("what is kept of a request holds no secret at any depth, and files by their names", () => {
  const shape = {
    "cardNo?": "text",
    "pin?": "secret",
    holders: listOf({ name: "text", "cvv?": "secret" }),
    papers: listOf("file"),
  } as const;
  const papers = [new File(["x"], "passport.pdf")];
  const sent = { cardNo: "4000", pin: "9999", holders: [{ name: "Asha", cvv: "123" }], papers, remarks: { scan: papers[0] } };
  expect(keepable(shape, sent)).toEqual({
    cardNo: "4000",
    holders: [{ name: "Asha" }],
    papers: ["passport.pdf"],
    remarks: { scan: "passport.pdf" },
  });
});
