/*
 * Shows the file identifiers of the party that the choice of user type yields.
 */
import { Component } from "@/framework/component";
import { nls } from "../file-identifier.texts";
import { userTypeChoice } from "../user-type-choice";

export default userTypeChoice(nls.fIMaintenance, (partyId) => <Component name="file-identifier-search" params={{ partyId }} />);
