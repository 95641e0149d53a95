/*
 * Lets anyone read the business units, returned as `businessUnitDTOs`.
 */
import { entities } from "../data/entities";
import { by, get } from "../server/resource";

export default by("anyone", get("entities", { businessUnitDTOs: entities }));
