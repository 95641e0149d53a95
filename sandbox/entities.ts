/*
 * Gives anyone who asks the bank's single business unit.
 */
import { by, get } from "./server/resource";

export default by("anyone", get("entities", { businessUnitDTOs: [{ businessUnitCode: "QUMA_BU", businessUnitName: "Brimora Bank" }] }));
