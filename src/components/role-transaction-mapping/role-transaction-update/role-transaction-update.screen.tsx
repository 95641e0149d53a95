/*
 * Shows the mapping form for changing a role, with its review screen's name.
 */
import { screen } from "@/framework/screen";
import { nls } from "../authorization.texts";
import { mapping } from "../mapping";
import { MappingForm } from "../mapping-form";

export default screen(mapping(nls.labels.editAlt, "review-role-transaction-update"), (vm) => <MappingForm vm={vm} />);
