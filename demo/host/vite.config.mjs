import { existsSync } from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

const root = path.resolve(path.dirname(fileURLToPath(import.meta.url)), '../..');

const webExtensions = ['.web.tsx', '.web.ts', '.web.jsx', '.web.js', '.web.mjs'];

/** Prefers a `.web.*` sibling of a resolved file, inside packages too. */
function preferWebSibling() {
  return {
    name: 'prefer-web-sibling',
    enforce: 'pre',
    async resolveId(source, importer, options) {
      if (!importer || !source.startsWith('.')) return null;
      const resolved = await this.resolve(source, importer, { ...options, skipSelf: true });
      if (!resolved || resolved.external) return resolved;
      const file = resolved.id.split('?')[0];
      if (/\.web\.[a-z]+$/.test(file)) return resolved;
      const stem = file.replace(/\.[a-z]+$/, '');
      const sibling = webExtensions.map((extension) => stem + extension).find(existsSync);
      return sibling ? { ...resolved, id: sibling } : resolved;
    },
  };
}

/** Lets the navigators hear the back key, as they do on a phone. */
function navigatorsHearBackKey() {
  return {
    name: 'navigators-hear-back-key',
    enforce: 'pre',
    resolveId(source, importer, options) {
      return /\/useBackButton(\.js)?$/.test(source)
        ? this.resolve(source.replace(/(\.js)?$/, '.native.js'), importer, { ...options, skipSelf: true })
        : null;
    },
  };
}

/** Tabs are swiped through the phone's pager, which `platform/` brings to the browser. */
function tabsUsePagerView() {
  return {
    name: 'tabs-use-pager-view',
    enforce: 'pre',
    resolveId(source, importer, options) {
      return /^\.\/Pager(\.js)?$/.test(source) && importer?.includes('react-native-tab-view')
        ? this.resolve('./Pager.android.js', importer, { ...options, skipSelf: true })
        : null;
    },
  };
}

/**
 * React comes as CommonJS, of which the bundler makes each importing module a copy, name by name: hundreds of them
 * take a noticeable part of the start. They share this one.
 */
function modulesShareReact() {
  const shared = ['react', 'react/jsx-runtime'];
  const prefix = '\0shared:';
  return {
    name: 'modules-share-react',
    apply: 'build',
    enforce: 'pre',
    resolveId: (source, importer, { kind }) =>
      kind === 'import-statement' && shared.includes(source) && !importer?.startsWith(prefix)
        ? prefix + source
        : null,
    load(id) {
      if (!id.startsWith(prefix)) return null;
      const source = id.slice(prefix.length);
      const names = Object.keys(createRequire(import.meta.url)(source));
      return `import all from '${source}'; export default all; export const { ${names.join(', ')} } = all;`;
    },
  };
}

/** Sizes of elements are followed in a way that long lists can afford. */
function elementsMeasureCheaply() {
  return {
    name: 'elements-measure-cheaply',
    enforce: 'pre',
    resolveId: (source, importer) =>
      /\/useElementLayout(\/index\.js)?$/.test(source) && importer?.includes('react-native-web')
        ? path.join(root, 'demo/host/elementLayout.ts')
        : null,
  };
}

/** A browser forgets how far a list had scrolled once it isn't laid out: covered screens are only made invisible. */
function coveredScreensKeepTheirPlace() {
  const screens = /(NativeStackView|components\/Screen\.web)\.js/;
  const hiding = /display: (.+) \? 'flex' : 'none'/;
  return {
    name: 'covered-screens-keep-their-place',
    transform(code, id) {
      if (!screens.test(id)) return null;
      if (!hiding.test(code)) this.error(`${id} hides its screens in another way`);
      return { code: code.replace(hiding, "visibility: $1 ? 'visible' : 'hidden'"), map: null };
    },
  };
}

/** While the host is served from its sources, pages reach the app's pictures by their full path. */
function pagesFindPictures() {
  return {
    name: 'pages-find-pictures',
    apply: 'serve',
    transformIndexHtml: (html) => html.replaceAll('../../App/', `/@fs${root}/App/`),
  };
}

/** React Native code names its pictures by `require('./name.png')`; the dense variant is sharp on any screen. */
function requiredPictures() {
  const pattern = /require\(\s*(['"])([^'"]+\.(?:png|jpe?g|gif|webp))\1\s*\)/g;
  return {
    name: 'required-pictures',
    enforce: 'pre',
    transform(code, id) {
      if (id.includes('node_modules') || !pattern.test(code)) return null;
      pattern.lastIndex = 0;
      const imports = [];
      const body = code.replace(pattern, (_all, _quote, file) => {
        const name = `__picture${imports.length}`;
        const dense = file.replace(/(\.[a-z]+)$/, '@3x$1');
        const source = existsSync(path.resolve(path.dirname(id), dense)) ? dense : file;
        imports.push(`import ${name} from ${JSON.stringify(source)};`);
        return name;
      });
      return { code: `${imports.join('')}${body}`, map: null };
    },
  };
}

/** What the packages need, whether they are bundled ahead or with the app. */
const packagePlugins = () => [
  modulesShareReact(),
  navigatorsHearBackKey(),
  tabsUsePagerView(),
  elementsMeasureCheaply(),
  coveredScreensKeepTheirPlace(),
  preferWebSibling(),
];

export default {
  root: path.join(root, 'demo/host'),
  cacheDir: path.join(root, '.cache/vite'),
  publicDir: false,
  logLevel: 'warn',
  plugins: [...packagePlugins(), requiredPictures(), pagesFindPictures()],
  define: {
    __DEV__: 'false',
    global: 'globalThis',
    'process.env.NODE_ENV': JSON.stringify(process.env.NODE_ENV ?? 'development'),
    'process.env.EXPO_OS': '"web"',
  },
  resolve: {
    // Puts in what a browser lacks: the back key and the phone's text size (`?text=1.3`).
    alias: [
      { find: /^react-native$/, replacement: path.join(root, 'demo/host/reactNative.tsx') },
      { find: /^react-native-pager-view$/, replacement: path.join(root, 'platform/pagerView.web.tsx') },
    ],
    extensions: ['.web.tsx', '.web.ts', '.web.jsx', '.web.js', '.mjs', '.tsx', '.ts', '.jsx', '.js', '.json'],
    dedupe: ['react', 'react-dom', 'react-native-web'],
  },
  build: {
    outDir: path.join(root, 'build/web'),
    emptyOutDir: true,
    assetsInlineLimit: 2048,
    chunkSizeWarningLimit: 4000,
    rolldownOptions: {
      input: Object.fromEntries(
        ['index', 'app', 'gallery', 'cards', 'control'].map((page) => [
          page,
          path.join(root, `demo/host/${page}.html`),
        ]),
      ),
    },
  },
};
