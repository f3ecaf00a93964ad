/**
 * Runs in every page and tells the app about the history of sites that change pages without loading them,
 * which the native view doesn't report. Each history entry has a key; their order tells what lies ahead.
 */
export const injectedHistoryScript = `(function () {
  if (window.__INJECTED_HISTORY) return;

  var KEY = '__INJECTED_KEY';
  var ALL_KEYS = '__INJECTED_ALL_KEYS';
  var IS_INITIAL = '__INJECTED_IS_INITIAL';
  var FROM_EXTERNAL = '__INJECTED_FROM_EXTERNAL';
  var RETRY_MS = 10;

  function isSessionStorageUsable() {
    var storage;
    try {
      storage = window.sessionStorage;
      storage.setItem('__storage_test__', '1');
      storage.removeItem('__storage_test__');
      return true;
    } catch (error) {
      var isFull = error && (error.code === 22 || error.code === 1014 ||
        error.name === 'QuotaExceededError' || error.name === 'NS_ERROR_DOM_QUOTA_REACHED');
      return Boolean(isFull && storage && storage.length > 0);
    }
  }

  // A window's name outlives its pages as well.
  var windowStore = {
    read: function () {
      try {
        return JSON.parse(window.name) || {};
      } catch (error) {
        return {};
      }
    },
    change: function (change) {
      try {
        var items = windowStore.read();
        change(items);
        window.name = JSON.stringify(items);
      } catch (error) {}
    },
    getItem: function (name) {
      var items = windowStore.read();
      return name in items ? items[name] : null;
    },
    setItem: function (name, value) {
      windowStore.change(function (items) { items[name] = value; });
    },
    removeItem: function (name) {
      windowStore.change(function (items) { delete items[name]; });
    }
  };
  var storage = isSessionStorageUsable() ? window.sessionStorage : windowStore;
  function store(operation, name, value) {
    try {
      return storage[operation](name, value);
    } catch (error) {
      return null;
    }
  }

  var currentKey = '';
  var allKeys = [''];
  var isInitial = false;

  function createKey() {
    return (Math.random().toString(36) + '000000').slice(2, 8);
  }

  function notify(trigger) {
    if (!window.ReactNativeWebView || !window.ReactNativeWebView.postMessage) {
      setTimeout(function () { notify(trigger); }, RETRY_MS);
      return;
    }
    var isLast = !currentKey || currentKey === allKeys[allKeys.length - 1];
    window.ReactNativeWebView.postMessage(JSON.stringify({
      type: 'navStateChange',
      navState: {
        trigger: trigger,
        canGoBack: !isInitial,
        canGoForward: Boolean(store('getItem', FROM_EXTERNAL)) || !isLast,
        url: window.location.href,
        title: document.title
      }
    }));
  }

  function adoptOnNextFrame(key, keys, trigger) {
    window.requestAnimationFrame(function () {
      currentKey = key;
      allKeys = keys;
      notify(trigger);
    });
  }

  function extend(state, key, keys) {
    var extended = Object.assign({}, state);
    extended[KEY] = key;
    extended[ALL_KEYS] = keys;
    return extended;
  }

  var history = window.history;
  history.originalPushState = history.pushState;
  history.originalReplaceState = history.replaceState;

  history.pushState = function (state, title, url) {
    var key = createKey();
    var keys = allKeys.slice(0, allKeys.indexOf(currentKey) + 1).concat(key);
    var extended = extend(state, key, keys);
    delete extended[IS_INITIAL];
    isInitial = false;
    store('removeItem', FROM_EXTERNAL);
    adoptOnNextFrame(key, keys, 'pushState');
    return history.originalPushState(extended, title, url);
  };

  history.replaceState = function (state, title, url) {
    var key = createKey();
    var keys = allKeys.slice();
    var index = keys.indexOf(currentKey);
    if (index >= 0) keys[index] = key;
    var extended = extend(state, key, keys);
    if (isInitial || (history.state && history.state[IS_INITIAL])) {
      extended[IS_INITIAL] = true;
      isInitial = true;
    }
    adoptOnNextFrame(key, keys, 'replaceState');
    return history.originalReplaceState(extended, title, url);
  };

  window.addEventListener('popstate', function (event) {
    var state = event.state;
    if (state === null || state === undefined) return;
    if (state[ALL_KEYS] && allKeys.length === 1 && allKeys[0] === '') allKeys = state[ALL_KEYS];
    isInitial = Boolean(state[IS_INITIAL]);
    if (allKeys.indexOf(state[KEY]) >= 0) currentKey = state[KEY];
    notify('popstate');
  }, true);

  window.addEventListener('beforeunload', function () { store('setItem', FROM_EXTERNAL, 'true'); });

  var title = document.querySelector('title');
  if (title) {
    new MutationObserver(function () { notify('MutationObserver'); })
      .observe(title, { attributes: true, childList: true });
  }

  if (history.length <= 1) isInitial = true;
  history.replaceState(Object.assign({}, history.state), document.title, window.location.href);
  window.__INJECTED_HISTORY = true;
})();`;
