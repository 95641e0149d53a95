/*
 * Searches for the user name behind an alias. The text field writes to the observable criteria,
 * the search page passes them to the users reading, and the found mappings appear as rows with
 * alias and user name.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { fetchList } from "@/base-models/service-base";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { screen } from "@/framework/screen";
import { nls } from "./texts";

const { details, header, messages } = nls.userAliasMap;

interface AliasMapping {
  alias: string;
  userName: string;
}

/**
 * Trims the alias only for the query, so a pasted space doesn't spoil the search while the field
 * keeps what was typed.
 */
const findUser = ({ alias }: { alias: string }): Promise<AliasMapping[]> =>
  fetchList("mappings", {
    url: "users/alias",
    query: { alias: alias.trim() },
    version: "cz/v1",
  });

/**
 * A function rather than an object, so each call creates its own criteria and results instead of
 * sharing them between openings of the screen.
 */
const userAliasMap = () => ({
  criteria: observable({ alias: "" }),
  users: reading(findUser),
});

/** Finds the user name that belongs to an alias. */
export default screen(
  userAliasMap,
  ({ criteria, users }) => (
    <>
      <p>{messages.enterDetails}</p>
      <SearchPage
        label={header.userAliasMapSearchData}
        criteria={criteria}
        results={users}
        columns={[
          { key: "alias", label: details.alias },
          { key: "userName", label: details.userId },
        ]}
      >
        <TextField label={details.alias} required autoCapitalize="none" spellCheck={false} {...field(criteria, "alias")} />
      </SearchPage>
    </>
  ),
  { heading: header.userAliasMapHeading },
);
