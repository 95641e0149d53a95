/*
 * Lets staff choose whose users to maintain, then shows user-search for that party.
 */
import { Component } from "@/framework/component";
import { nls } from "../file-identifier.texts";
import { userTypeChoice } from "../user-type-choice";

export default userTypeChoice(nls.userfimap, (partyId) => <Component name="user-search" params={{ partyId }} />);
