/*
 * Creates, edits and shows a resource server with its scopes. The search passes in a whole server,
 * but the form uses only its id and reads the stored record again through fetchServer. Without a
 * passed server it starts from initialValues, whose null id makes saveResourceServer create a
 * record. The domain field is a component of its own, which loads the available domains while the
 * rest of the form is already usable.
 */
import { observer } from "mobx-react-lite";
import { format } from "@/base-models/formatters";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { field } from "@/framework/elements/api/fields/field";
import { RowsField } from "@/framework/elements/api/fields/rows-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import type { OAuthScope, ResourceServer } from "@/records/oauth";
import { changeOf, domainOptions, listResourceServer, saveResourceServer } from "../model";
import { nls } from "../resource-server.texts";

const name = nls.resoureServerMt;
/**
 * Passes a plain copy of the scope, whose fields fill the placeholders of the text.
 */
const scopeText = (scope: OAuthScope) => format(nls.scope, { ...scope });

/**
 * The hook useReading needs a component to run in, hence this wrapper around a single field. As an
 * observer, it renders again when the observable data it reads changes.
 */
const Domain = observer(({ server }: { server: ResourceServer }) => {
  const domains = useReading(domainOptions);
  return <SelectField label={nls.domainName} required={nls.selectIdentityDomain} options={domains} {...field(server, "idDomain")} />;
});

/** Loads the server as stored at the bank. All domains are searched, as the change may move it to another one. */
const fetchServer = async ({ id }: ResourceServer) => (await listResourceServer("")).find((server) => server.id === id);

/** A resource server with its scopes. */
export default maintenance({
  headings: { CREATE: name, EDIT: name, VIEW: name },
  banner: nls.reviewText,
  // Yields a function only if a server was passed. Nothing is loaded until it is called.
  read: ({ selectedResourceServer }: { selectedResourceServer?: ResourceServer }) =>
    selectedResourceServer && (() => fetchServer(selectedResourceServer)),
  before: fetchServer,
  // A function, so that every new form gets its own record and its own list of scopes.
  initialValues: (): ResourceServer => ({ id: null, name: "", description: "", idDomain: "", scopes: [] }),
  // Finds changes of this server that still await approval, by the address and id an update uses.
  endpoint: ({ id }) => [changeOf("ResourceServer", id)],
  isNew: ({ id }) => !id,
  // The name is fixed once the server has an id. The pattern for both names excludes the dot,
  // which joins them in texts such as PAYMENTS.initiate. Names, descriptions and the domain have
  // their own messages for a missing entry, and the two names show the same message for a wrong
  // one. Scope names must differ within the server.
  fields: (server) => (
    <>
      <FormSection heading={nls.details}>
        <TextField
          label={nls.name}
          required={nls.invalidResourceServerName}
          maxLength={40}
          readOnly={!!server.id}
          rule={(text) => !/^[\w-]+$/.test(text) && nls.invalidResourceServerName}
          {...field(server, "name")}
        />
        <TextField label={nls.description} required={nls.invalidResourceServerDesc} maxLength={80} {...field(server, "description")} />
        <Domain server={server} />
      </FormSection>
      <FormSection>
        <RowsField<OAuthScope>
          label={nls.scopes}
          add={nls.addScope}
          required={nls.invalidScope}
          unique={(scope) => scope.name}
          duplicate={nls.sameScope}
          newRow={() => ({ name: "", description: "" })}
          summary={scopeText}
          {...field(server, "scopes")}
        >
          {(scope) => (
            <>
              <TextField
                label={nls.scopeName}
                required={nls.invalidScopeName}
                maxLength={40}
                rule={(text) => !/^[\w-]+$/.test(text) && nls.invalidScopeName}
                {...field(scope, "name")}
              />
              <TextField label={nls.scopeDesc} required={nls.invalidScopeDesc} maxLength={80} {...field(scope, "description")} />
            </>
          )}
        </RowsField>
      </FormSection>
    </>
  ),
  // Shows the scopes with the same text as the form's list, and a server without a list as having
  // none.
  rows: (server) => [
    { label: nls.name, value: server.name },
    { label: nls.description, value: server.description },
    { label: nls.domainName, value: server.idDomain },
    { label: nls.scopes, value: (server.scopes ?? []).map(scopeText) },
  ],
  send: saveResourceServer,
});
