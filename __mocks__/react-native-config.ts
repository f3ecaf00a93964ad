/*
 * Builds the config with the demo's own builder, pointed at a test address.
 */
import { demoBuildConfig } from '../demo/buildConfig.mjs';

export default demoBuildConfig('http://services.test');
