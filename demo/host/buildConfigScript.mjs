import { demoBuildConfig } from '../buildConfig.mjs';

/** Answers `/build-config.js`: the page's build-time configuration, set before the app loads. */
export function buildConfigScript(backendOrigin) {
  const values = JSON.stringify(demoBuildConfig(backendOrigin));
  return (_request, response) => {
    response.setHeader('content-type', 'text/javascript; charset=utf-8');
    response.setHeader('cache-control', 'no-store');
    response.end(`globalThis.__ZELO_BUILD_CONFIG__ = ${values};`);
  };
}
