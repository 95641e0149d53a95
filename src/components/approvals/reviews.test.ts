import { loadAreas } from "@sandbox/bank";
import { hasAspect, tasks } from "@sandbox/data/tasks";
import { expect, test } from "vitest";
import { hasReview } from "./reviews";

/** Tasks whose screens are still to come. */
const awaited = new Set(
  `TA_M_UTA UM_M_PPM PC_M_PR EB_M_CAT EB_M_BLR PC_N_CVPA PC_N_UVPA PC_N_DVPA PC_M_NP PC_M_NR CH_N_SIO CH_N_SOO
  NM_M_CNM NM_M_UNM NM_M_DNM TD_F_ARD TD_F_TRD TD_F_OLDD TD_F_CLDD FU_M_FI FU_M_UFIM FU_F_DFR FU_F_IFR FU_F_MFT
  FU_N_MPR`.split(/\s+/),
);

test("whatever can wait for approval can be read by its approver", async () => {
  await loadAreas();
  const blind = tasks.filter(({ id }) => hasAspect(id, "approval") && !hasReview(id) && !awaited.has(id));
  expect(blind.map(({ id, name }) => `${id} ${name}`)).toEqual([]);
});
