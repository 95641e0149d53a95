import { nls } from "@/resources/nls/party-validate";

const notes = [nls.userManagementNote3, nls.userManagementNote4, nls.userManagementNote5];

/** What an administrator must know of the bank's other channel before making a company's user. */
export default function Notes({ userType }: { userType: string }) {
  return (
    userType === "corporateuser" && (
      <ul>
        {notes.map((note) => (
          <li key={note}>{note}</li>
        ))}
      </ul>
    )
  );
}
