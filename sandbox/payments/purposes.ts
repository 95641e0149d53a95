/*
 * Lets administrators read and replace the purposes linked to a transaction. Both writes end in
 * `replace`, which swaps the links of one task code in the shared `linkages` array.
 */
import { hasAspect } from "../data/tasks";
import { refuse } from "../server/refusal";
import { by, get, post, put, task } from "../server/resource";
import { listOf } from "../server/shape";
import { linkages } from "./data/purposes";

const body = { linkageList: listOf({ taskCode: "text", purposeCode: "text" }) } as const;

function replace(sent: typeof linkages): void {
  const [first] = sent;
  if (!first) refuse("PERN_PP_0001", "Please select at least one purpose");
  const { taskCode } = first;
  if (sent.some((one) => one.taskCode !== taskCode)) refuse("PERN_PP_0002", "You can choose only one transaction at a time.");
  if (!hasAspect(taskCode, "purpose-mapping")) refuse("PERN_PP_0003", "This transaction has no purposes.");
  // The new content is spread into arguments before `splice` empties the array, so links of other
  // tasks survive. With A1, A2 and B1 stored, sending A3 leaves B1 and A3.
  linkages.splice(0, linkages.length, ...linkages.filter((one) => one.taskCode !== taskCode), ...sent);
}

export default by(
  ["ADMIN"],
  [
    get("purposes/linkages", () => ({ linkageList: linkages })),
    task(
      "TA_M_PPM",
      "Payment Purpose Mapping",
      [
        post("purposes/linkages", body, ({ body: { linkageList } }) => {
          // Creation is only for tasks without links. An empty list matches nothing here and is
          // then refused by `replace`.
          if (linkages.some(({ taskCode }) => taskCode === linkageList[0]?.taskCode))
            refuse("PERN_PP_0004", "This transaction already has purposes.");
          replace(linkageList);
        }),
        put("purposes/linkages", body, ({ body: { linkageList } }) => replace(linkageList)),
      ],
      { single: ({ body: { linkageList } }) => `v1/purposes/linkages?taskCode=${linkageList[0]?.taskCode}` },
    ),
  ],
);
