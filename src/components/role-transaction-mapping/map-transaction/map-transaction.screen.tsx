/*
 * The second step of creating a role. It gives the first step's view model to `mapping` as its
 * parameters, so that both steps work on the same role and the same choices.
 */
import { type ComponentParams, screen } from "@/framework/screen";
import { nls } from "../authorization.texts";
import { CreationSteps } from "../creation-steps";
import { mapping, type RoleToMap } from "../mapping";
import { MappingForm } from "../mapping-form";

const create = mapping(nls.common.mapTransaction, "review-application-role-create");

export default screen(
  (given: ComponentParams<object, RoleToMap>) => create({ ...given, params: given.rootModel }),
  (vm) => (
    <>
      <CreationSteps current="mapTransaction" />
      <MappingForm vm={vm} />
    </>
  ),
);
