import { screen } from "@/framework/screen";
import { nls } from "../authorization.texts";
import { CreationSteps } from "../creation-steps";
import { mapping } from "../mapping";
import { MappingForm } from "../mapping-form";

export default screen(mapping(nls.common.mapTransaction, "review-application-role-create"), (vm) => (
  <>
    <CreationSteps current="mapTransaction" />
    <MappingForm vm={vm} />
  </>
));
