/*
 * Lists the notes that fit the type of user being created.
 */
import { nls } from "@/resources/nls/party-validate";

const ofCompanies = [
  nls.userManagementNote1,
  nls.userManagementNote2,
  nls.userManagementNote3,
  nls.userManagementNote4,
  nls.userManagementNote5,
];
/**
 * The keys must equal the `userType` passed in. A retail user gets the second note only.
 */
const notes: Record<string, string[]> = { corporateuser: ofCompanies, retailuser: [nls.userManagementNote2] };

/** Notes for administrators who create a user for a customer. */
export default function Notes({ userType }: { userType: string }) {
  // Another type has no entry, so the result is undefined and not even an empty list is drawn.
  return (
    notes[userType] && (
      <ul>
        {notes[userType].map((note) => (
          <li key={note}>{note}</li>
        ))}
      </ul>
    )
  );
}
