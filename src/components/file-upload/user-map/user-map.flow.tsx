import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { ChecksField } from "@/framework/elements/api/fields/checks-field";
import { field } from "@/framework/elements/api/fields/field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls } from "../file-identifier.texts";
import { type FileMapping, fetchFileIdentifiers, fetchMappings, saveMappings } from "../files";

interface Params {
  partyId: string;
  userName: string;
}

const newMap = ({ partyId, userName }: Params) =>
  observable({ partyId, userName, isRead: false, chosen: [] as string[], sensitive: [] as string[] });

type UserMap = ReturnType<typeof newMap>;

/** What the user may send already. The fields wait for it, and on the way back from the review they keep what was chosen. */
async function readInto(map: UserMap): Promise<void> {
  const mappings = await fetchMappings(map.userName);
  map.chosen = mappings.map(({ fileIdentifier }) => fileIdentifier);
  map.sensitive = mappings.flatMap(({ fileIdentifier, sensitiveCheck }) => (sensitiveCheck ? [fileIdentifier] : []));
  map.isRead = true;
}

/** Which kinds of files a user may send. */
export default flow({
  transactionName: nls.userfimap,
  banner: nls.reviewMessage,
  start: newMap,
  fields: (map) => <Fields map={map} />,
  request: ({ userName, chosen, sensitive }) => ({
    userName,
    mappings: chosen.map((fileIdentifier): FileMapping => ({ fileIdentifier, sensitiveCheck: sensitive.includes(fileIdentifier) })),
  }),
  before: async ({ userName }) => ({ userName, mappings: await fetchMappings(userName) }),
  rows: ({ userName, mappings }) => [
    { label: nls.userId, value: userName },
    { label: nls.mappingDetails, value: mappings.map(({ fileIdentifier }) => fileIdentifier) },
    { label: nls.senstiveCheck, value: mappings.map(({ fileIdentifier, sensitiveCheck }) => sensitiveCheck && fileIdentifier) },
  ],
  send: ({ userName, mappings }) => saveMappings(userName, mappings),
  confirmation: { successMessage: { AUTO_AUTH: nls.successUserFImap } },
});

const Fields = observer(({ map }: { map: UserMap }) => {
  const identifiers = useReading(async () => {
    const [found] = await Promise.all([fetchFileIdentifiers(map.partyId), map.isRead || readInto(map)]);
    return found;
  });
  return (
    <Loaded reading={identifiers} needed>
      {(found) => {
        if (!found.length) return <p>{nls.noMapping}</p>;
        const options = found.map(({ fileIdentifier, description }) => ({
          value: fileIdentifier,
          label: `${fileIdentifier} - ${description}`,
        }));
        const forget = (chosen: string[]) => {
          map.sensitive = map.sensitive.filter((one) => chosen.includes(one));
        };
        return (
          <FormSection heading={map.userName}>
            <ChecksField label={nls.fuids} required={nls.userMapErrorMsg} options={options} {...field(map, "chosen", forget)} />
            <ChecksField
              label={nls.senstiveCheck}
              options={options.filter(({ value }) => map.chosen.includes(value))}
              {...field(map, "sensitive")}
            />
          </FormSection>
        );
      }}
    </Loaded>
  );
});
